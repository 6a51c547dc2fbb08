// Google's own Firestore emulator, against which some tests also run where it is installed.
const fs = require('node:fs');
const path = require('node:path');

const JAR = '../../platform/cloud-firestore-emulator/cloud-firestore-emulator.jar';

const findProgram = name =>
  process.env.PATH?.split(path.delimiter)
    .map(folder => path.join(folder, name))
    .find(fs.existsSync);

/** The file that `java` runs. Undefined where anything is missing that the tests need. */
exports.findOfficialEmulator = () => {
  const gcloud = findProgram('gcloud');
  const jar = gcloud && path.join(fs.realpathSync(gcloud), JAR);
  const isComplete = jar && fs.existsSync(jar) && findProgram('java') && findProgram('curl');
  return isComplete ? jar : undefined;
};
