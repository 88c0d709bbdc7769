namespace Mobbi.MarketFair;

/// <summary>Figures who take turns driving the tractor.</summary>
sealed class TractorDrivers(SceneController_STAT controller)
{
    /// <summary>Maximum angle that the driver's head turns, in degrees.</summary>
    const float LookAngle = 45;

    /// <summary>Index of the next driver, or null before the first visit to the sub-scene. Remembered between visits.</summary>
    static int? figIndex;

    MarketFairTottle? currentDriver;

    static TractorDrivers() => World.Ended += static () => figIndex = null;

    List<MarketFairTottle> Drivers => controller.drivers;

    /// <summary>Sets up all drivers, so that they wave when tapped and cannot be dragged.</summary>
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

    /// <summary>Makes the current driver wave goodbye to the player as soon as the driver is idle.</summary>
    public void WaveGoodbye() => currentDriver!.WhenIdle(() => currentDriver.WaveAtWhileDriving());

    void HandleFigTap(MarketFairTottle figure)
    {
        controller.ResetTimeout();
        figure.IsTapHandled = true;
        figure.WaveAtWhileDriving();
    }
}
