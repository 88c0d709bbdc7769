namespace Mobbi.Cars.Tests;

/// <summary>Automated playthrough of the desert drive: stops at every roadside station, where the car or its driver is served.</summary>
sealed class DrivePlaythrough() : Playthrough("Cars/Drive")
{
    DB_SceneController controller = null!;

    protected override void Play()
    {
        controller = Require<DB_SceneController>();
        for (int stops = 0; stops < controller.stations.Length; stops++) GoToNextStation();
    }

    void GoToNextStation()
    {
        var station = DriveUntilServiceIsNeeded();
        WaitUntil("it stands at the station", () => controller.IsAtStation);
        // Sometimes waits for the idle prompt, which comes within nine seconds.
        Wait(PickRandom(0, 9));
        GetServed(station);
        if (station is DB_StationFood stall) ServeHotDogByHand(stall);
        if (station is DB_StationStopSign) SpinSign(station);
        // The last tap may have hit an animal behind the car, so taps are repeated.
        RepeatUntil("they say goodbye", () => controller.IsServing || controller.ActiveStation is null, () => Tap(controller.car));
        WaitForReward("off it goes", () => controller.ActiveStation is null && controller.car.IsDriving && !CanSee(station.attendant));
    }

    /// <summary>Taps the car to drive until the car or its driver needs a service, and returns the station that provides it.</summary>
    DB_Station DriveUntilServiceIsNeeded()
    {
        // The attendant of the previous station may still be saying goodbye, so the playthrough waits.
        var station = RepeatUntil("the car needs something", () => controller.IsServing ? null : controller.ActiveStation, TapCar);
        string? caption = station switch
        {
            DB_StationMechanic => "A tyre is flat",
            DB_StationFuel => "The battery is low",
            DB_StationFood => "The driver is hungry",
            _ => null,
        };
        if (caption is null || controller.IsAtStation) return station;
        Wait(1.5f);
        TakeScreenshot(caption);
        return station;
    }

    void TapCar()
    {
        var car = controller.car;
        if (controller.IsServing || car.Reaction is not null || !CanTouch(car)) return;
        Tap(car);
        Wait(.8f);
        if (car.Reaction == C_PanVan.ReactionType.RainbowBoost) TakeScreenshot("A rainbow");
        else if (car.Reaction == C_PanVan.ReactionType.Fart) TakeScreenshot("A rude puff");
    }

    void GetServed(DB_Station station)
    {
        string service = station switch
        {
            DB_StationMechanic => "The mechanic tries hard",
            DB_StationFuel => "It is charged",
            DB_StationFood => "A hot dog flies over",
            _ => "A dog crosses the road",
        };
        RepeatUntil("it has been served", () => station.IsComplete && !controller.IsServing, () =>
        {
            if (controller.IsServing) return;
            if (station is not DB_StationStopSign) Tap(station.Step == 1 ? station.attendant : controller.car);
            Wait(station is DB_StationFood ? 1.1f : 6.5f);
            TakeScreenshot(service);
        });
    }

    void ServeHotDogByHand(DB_StationFood stall)
    {
        Drag(stall.hotdog, onto: Target.Point(() => controller.car.Driver.holdProp.Position, "the driver's hands"));
        Wait(.8f);
        TakeScreenshot("Another one, by hand");
        WaitUntil("that is eaten too", () => !controller.IsServing && stall.IsComplete);
    }

    void SpinSign(DB_Station crossing)
    {
        Tap(crossing.attendant);
        Wait(.3f);
        TakeScreenshot("The sign is turned for fun");
    }
}
