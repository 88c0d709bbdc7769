namespace Mobbi.WinterHoliday.Tests;

/// <summary>Base class for tests in Santa's grotto. Each test starts when the first kid is waiting for a present.</summary>
public abstract class GrottoFixture
{
    protected readonly PlaySession play;

    protected GrottoFixture()
    {
        WinterHolidaySet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Grotto")).Wait(1);
        play.WaitUntil(static () => Queue.First is { IsReadyForPresent: true });
    }

    protected static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    protected static SantaQueueController Queue => SantaQueueController.Instance;
}
