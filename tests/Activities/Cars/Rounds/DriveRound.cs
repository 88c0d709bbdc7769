namespace Mobbi.Cars.Tests;

/// <summary>Automated playthrough of the drive: goes to each station on the road, where the car or its driver is served.</summary>
sealed class DriveRound() : Round("Cars/Drive")
{
    DB_SceneController road = null!;

    protected override void Play()
    {
        road = Require<DB_SceneController>();
        for (int stops = 0; stops < road.stations.Length; stops++) GoToNextStation();
    }

    void GoToNextStation()
    {
        var car = road.car;
        // An attendant at work may still be saying goodbye from the previous station, so the round waits.
        var station = Until("the car needs something", () => road.IsServing ? null : road.ActiveStation, () =>
        {
            if (road.IsServing || car.Reaction is not null || !CanTouch(car)) return;
            Tap(car);
            Wait(.8f);
            if (car.Reaction == C_PanVan.ReactionType.RainbowBoost) Show("A rainbow");
            else if (car.Reaction == C_PanVan.ReactionType.Fart) Show("A rude puff");
        });
        var (need, service) = station switch
        {
            DB_StationMechanic => ("A tyre is flat", "The mechanic tries hard"),
            DB_StationFuel => ("The battery is low", "It is charged"),
            DB_StationFood => ("The driver is hungry", "A hot dog flies over"),
            _ => (null, "A dog crosses the road"),
        };
        if (need is not null && !road.IsAtStation)
        {
            Wait(1.5f);
            Show(need);
        }
        WaitUntil("it stands at the station", () => road.IsAtStation);
        // In some runs, waits for the hint, which comes within nine seconds.
        Wait(AnyOf(0, 9));
        Until("it has been served", () => station.IsComplete && !road.IsServing, () =>
        {
            if (road.IsServing) return;
            if (station is not DB_StationStopSign) Tap(station.Step == 1 ? station.attendant : car);
            Wait(station is DB_StationFood ? 1.1f : 6.5f);
            Show(service);
        });
        if (station is DB_StationFood stall)
        {
            Drag(stall.hotdog, onto: Target.Point(() => car.Driver.holdProp.Position, "the driver's hands"));
            Wait(.8f);
            Show("Another one, by hand");
            WaitUntil("that is eaten too", () => !road.IsServing && stall.IsComplete);
        }
        if (station is DB_StationStopSign)
        {
            Tap(station.attendant);
            Wait(.3f);
            Show("The sign is turned for fun");
        }
        // The last tap may have hit an animal behind the car, so taps are repeated.
        Until("they say goodbye", () => road.IsServing || road.ActiveStation is null, () => Tap(car));
        Reward("off it goes", () => road.ActiveStation is null && car.IsDriving && !CanSee(station.attendant));
    }
}
