namespace Mobbi.ConstructionSite.Tests;

/// <summary>Base class for tests of the lunch break. Each test begins before the first worker arrives.</summary>
public abstract class LunchFixture
{
    protected readonly PlaySession play;
    protected readonly TimeForBreakActivityController controller;

    protected LunchFixture() => (play, controller) = TestScene.Open<TimeForBreakActivityController>("Lunch");

    /// <summary>Taps the first worker in the queue, who then takes a meal if one is ready.</summary>
    protected void ServeFirstInQueue() => controller.foodStall.QueingWorkers.FirstOrDefault()?.OnTap(new());
}
