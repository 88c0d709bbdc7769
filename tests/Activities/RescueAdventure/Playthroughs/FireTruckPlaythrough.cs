namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the fire engine ride: drives with taps, and on the way sprays water, raises the ladder, brakes and soaks the
/// police, until the trip is complete.
/// </summary>
sealed class FireTruckPlaythrough() : Playthrough("RescueAdventure/FireTruck")
{
    FireTruckSceneController game = null!;
    FireTruck truck = null!;

    protected override Dictionary<string, string> UnresponsiveOnPurpose => new()
    {
        ["Wheels"] = "brake only while the truck drives",
        ["Ladder"] = "reacts only to drags",
    };

    protected override void Play()
    {
        game = Require<FireTruckSceneController>();
        truck = Require<FireTruck>();
        WaitUntil("both firemen are on board", () => game.IsTruckLoaded || truck.IsFinishing);
        TakeScreenshot("All on board");
        if (FindAll<BackgroundFireman>().Find(candidate => CanTouch(candidate)) is { } friend) Tap(friend);
        StartTrip();
        if (truck.Progress < .6f) TryEquipment();
        DriveToFinish();
        WaitForReward("there is a party", () => truck.State == TruckState.Celebrating);
    }

    void StartTrip()
    {
        RepeatUntil("a trip has begun", () => truck.IsDriving && !truck.IsFinishing, () =>
        {
            if (!truck.IsFinishing || game.CanRestart) Tap(truck);
            Wait(.8f);
        });
        TakeScreenshot("Off we go");
    }

    /// <summary>Keeps the truck moving with taps, and soaks the police once on the way.</summary>
    void DriveToFinish()
    {
        var bike = Require<PoliceBike>();
        bool isSoaked = false;
        RepeatUntil("the finish is in sight", () => truck.IsFinishing, () =>
        {
            if (!isSoaked && bike.State == PoliceBike.PoliceBikeState.Driving && CanTouch(game.firemanDurrin))
            {
                Hold(game.firemanDurrin, seconds: 2.2f);
                isSoaked = true;
            }
            else Tap(truck);
            Wait(.3f);
        });
        TakeScreenshot("The finish!");
    }

    /// <summary>Uses the equipment of the fire engine: the hose, the ladder, the siren, the brakes, the horn and the headlights.</summary>
    void TryEquipment()
    {
        Hold(game.firemanCorvane, seconds: 1.2f);
        var ladder = Require<LadderPivot>();
        Drag(ladder, Target.Beside(ladder, 0, .3f));
        TakeScreenshot("Up with the ladder");
        Tap(Require<SirenController>());
        // Sometimes waits until the fire engine is at full speed.
        Wait(PickRandom(1, 5));
        Tap(Require<WheelController>());
        TakeScreenshot("Stop!");
        Tap(Require<FireTruckDriver>());
        Tap("Headlights");
    }
}
