import { Button, NotificationCard, OfferCard, StatisticCard, SystemCard } from '@bwk/kit';
import { Sample } from './Sample';

const nothing = () => {};
const types = ['attention', 'warning', 'success', 'info'] as const;

export function Cards() {
  return (
    <>
      <Sample title="NotificationCard">
        <NotificationCard
          message="You have 4 job requests."
          notification="2 are new"
          hasUnreadNotifications
          onPress={nothing}
        />
        <NotificationCard message="No new messages" onPress={nothing} />
        <NotificationCard message="Chat is closed" notification="2 unread" isDisabled />
      </Sample>
      <Sample title="SystemCard">
        {types.map(type => (
          <SystemCard
            key={type}
            type={type}
            title={`A notice of type ${type}`}
            description="Your public liability insurance expires soon. Upload your new certificate to stay listed."
            onPress={nothing}
          />
        ))}
        <SystemCard
          isCompact
          noArrow
          title="Compact"
          description="Your public liability insurance expires soon. Upload your new certificate to stay listed in the directory."
          onPress={nothing}
        />
        <SystemCard isDisabled title="Disabled" description="Nothing to do here." />
      </Sample>
      <Sample title="StatisticCard">
        <StatisticCard
          value={48}
          heading="Profile views"
          description="Homeowners who looked at your profile"
          subtitle="Last 30 days"
          additionalStatistics={[
            { label: 'Calls', value: 12 },
            { label: 'Messages', value: 7 },
            { label: 'Saved', value: 3 },
          ]}
          buttonLabel="See details"
          buttonOnPress={nothing}
          ctaText="Twice as many as last month"
        />
        <StatisticCard
          isLocked
          heading="Search position"
          description="Upgrade to see where you stand"
          buttonLabel="Upgrade"
          buttonOnPress={nothing}
        />
        <StatisticCard hasError heading="Profile views" />
      </Sample>
      <Sample title="OfferCard">
        <OfferCard
          title="Directory advertising"
          description="Reach every household in your area."
          list={[
            'Printed twice a year',
            'Designed by our team, with two rounds of changes',
            'No setup fee',
          ]}
          pricing="From £35 a month"
        >
          <Button label="Find out more" variant="secondary" onPress={nothing} />
        </OfferCard>
        <OfferCard
          isInverse
          title="Premium membership"
          description="More leads, sooner."
          list={['First in the list', 'Priority support']}
        />
      </Sample>
    </>
  );
}
