namespace Mobbi.MarketFair;

/// <summary>Figures who drive the tractor in turn.</summary>
sealed class TractorDrivers(SceneController_STAT controller)
{
    /// <summary>Maximum rotation of the tractor driver's head, in degrees.</summary>
    const float LookAngle = 45;

    /// <summary>
    /// Index of the next driver of the tractor. Null before the player's first visit to the sub-scene. The index is kept after the player
    /// has left.
    /// </summary>
    static int? figIndex;

    MarketFairTottle? currentDriver;

    static TractorDrivers() => World.Ended += static () => figIndex = null;

    List<MarketFairTottle> Drivers => controller.drivers;

    /// <summary>Sets up all drivers: they wave when they are tapped, and cannot be dragged.</summary>
    public void PrepareAll()
    {
        foreach (var driver in Drivers)
        {
            driver.head.lookRangeMaxAngle = LookAngle;
            driver.IsDraggable = false;
            driver.OnTap += _ => HandleFigTap(driver);
        }
    }

    /// <summary>Seats the next driver on the tractor.</summary>
    public void SetUpDriver()
    {
        int next = figIndex ?? GameRandom.Range(0, Drivers.Count);
        foreach (var driver in Drivers)
        {
            driver.Detach();
            driver.Object.IsActive = driver == Drivers[next];
        }
        currentDriver = Drivers[next];
        currentDriver.AttachToPoint(controller.driverAttachPoint);
        currentDriver.animator.IsSitting = true;
        figIndex = (next + 1) % Drivers.Count;
    }

    /// <summary>Makes the current driver wave goodbye as soon as the previous animation has ended.</summary>
    public void WaveGoodbye() =>
        currentDriver!.WhenIdle(() => currentDriver.TrySetState(new RightHandSittingWavingState(new IdleState())));

    void HandleFigTap(MarketFairTottle figure)
    {
        controller.ResetTimeout();
        figure.IsTapHandled = true;
        figure.WaveAtWhileDriving();
    }
}
