using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad.Tests;

/// <summary>
/// Automated playthrough of the camp site: unpacks the car, lights the fire, cooks, plays the guitar, has a drink, and sends a camper to
/// bed.
/// </summary>
sealed class CampPlaythrough() : Playthrough("OnTheRoad/Camp")
{
    StopForTheNightSceneController camp = null!;

    List<StopForTheNightTottle> Campers => [camp.dulva, camp.lorvo];

    protected override void Play()
    {
        camp = Require<StopForTheNightSceneController>();
        WaitUntil("the car has come", () => camp.car.HasEnteredScene);
        TakeScreenshot("Here we sleep");
        LetCampersOut();
        UnpackProps();
        LightFire();
        HangPotOverFire();
        PlayGuitar();
        PutGuitarAway();
        DrinkCocoa();
        GoToBed();
        WaitForReward("all is quiet", () => Campers.Exists(static camper => camper.CurrentState is SleepingState));
    }

    void LetCampersOut()
    {
        RepeatUntil("both are out", AreCampersOut, () =>
        {
            bool canCamperGetOut = Campers.Exists(static camper => camper.IsInCar && !camper.IsBusy);
            if (canCamperGetOut && CanTouch(camp.car)) Tap(camp.car);
            Wait(1.5f);
        });

        bool AreCampersOut() => Campers.TrueForAll(static camper => !camper.IsInCar && !camper.IsBusy)
            && camp.guitar.AttachPoint != camp.guitarCarAttachPoint;
    }

    void UnpackProps()
    {
        RepeatUntil("all is unpacked", camp.IsUnpackingDone, UnpackNextProp);
        Wait(2.2f);
        TakeScreenshot("All unpacked");
    }

    void UnpackNextProp()
    {
        var packedProps = camp.items.FindAll(static item => item.IsPacked);
        if (packedProps.Count == 0) return;
        if (packedProps.Find(item => CanTouch(item)) is not { } prop)
        {
            Uncover(packedProps[0]);
            return;
        }
        Tap(prop);
        Wait(1.2f);
        if (prop.PropName == SFTNPropName.Stool) TakeScreenshot("Out with it");
    }

    void LightFire()
    {
        RepeatUntil("the fire burns", () => camp.campfire.CurrentFireLevel > .5f || camp.campfire.IsPotAttached, () =>
        {
            if (CanTouch(camp.campfire)) Tap(camp.campfire);
            else Uncover(camp.campfire);
            Wait(.6f);
        });
        TakeScreenshot("It grows");
    }

    void HangPotOverFire()
    {
        var pot = camp.campfire.pot;
        if (pot.IsPlacedOnGround && camp.GetAvailableFig() is { } cook && CanTouch(cook) && CanTouch(pot)) Drag(pot, onto: cook);
        RepeatUntil("the pot is on the fire", () => camp.campfire.IsPotAttached, () =>
        {
            // A sitting camper with the pot in his lap does not stand up when tapped.
            if (IsInLap(pot)) Drag(pot, camp.campfire.potCookPoint!);
            else if (CanTouch(pot)) Tap(pot);
            else Uncover(pot);
            Wait(2.2f);
        });
    }

    bool IsInLap(StopForTheNightProp prop) =>
        prop.AttachPoint is PropHoldPoint && Campers.Exists(camper => camper.IsSitting && camper.HeldProps.Contains(prop));

    void PlayGuitar()
    {
        var hasPlayed = Watch(() => Campers.Exists(camper => camper.HeldProps.Contains(camp.guitar)));
        RepeatUntil("there is music", hasPlayed, () =>
        {
            WakeCampers();
            // The guitarist needs free hands, and the guitar must not be covered by another camper.
            if (camp.GetGuitarist() is null) FinishDrink();
            else if (CanTouch(camp.guitar)) Tap(camp.guitar);
            else Uncover(camp.guitar);
            Wait(1);
        });
        Wait(7);
        TakeScreenshot("Somebody listens");
    }

    /// <summary>Taps a camper who is holding a drink, so that they finish it and have their hands free.</summary>
    void FinishDrink()
    {
        if (Campers.Find(camper => camper.IsHoldingProp && camper.IsIdle && CanTouch(camper)) is { } drinker) Tap(drinker);
    }

    void PutGuitarAway() => RepeatUntil("the guitar is put away", () => camp.guitar.IsPlacedOnGround, () =>
    {
        if (CanTouch(camp.guitar)) Drag(camp.guitar, Target.OnScreen(.8f, .8f));
        else Uncover(camp.guitar, x: .72f);
        Wait(1);
    });

    void DrinkCocoa()
    {
        RepeatUntil("somebody drinks", () => Campers.Exists(static camper => camper is { IsSitting: true, IsHoldingProp: true }), () =>
        {
            var thirsty = Campers.Find(static camper => camper is { IsHoldingProp: true, IsSitting: false, IsBusy: false });
            if (thirsty is not null && CanTouch(thirsty)) Tap(thirsty);
            else if (camp.GetFigToHoldMug() is null) WakeCampers();
            else TakeMug();
            Wait(2);
        });
        TakeScreenshot("Cocoa");
    }

    void TakeMug()
    {
        var mugs = camp.items.FindAll(static item => item is { PropName: SFTNPropName.Mug, IsPlacedOnGround: true });
        if (mugs.Find(mug => CanTouch(mug)) is { } mug) Tap(mug);
        else if (mugs.Count > 0) Uncover(mugs[0]);
    }

    void GoToBed()
    {
        RepeatUntil("somebody sleeps", () => Campers.Exists(static camper => camper.CurrentState is SleepingState), () =>
        {
            // A tap on the bed also makes a camper who is awake in bed fall asleep again.
            bool isSomebodyReady = camp.GetAvailableFig() is not null
                || Campers.Exists(static camper => camper.IsFree && camper.AttachPoint == camper.bedAttachPoint);
            if (isSomebodyReady && CanTouch(camp.bed)) Tap(camp.bed);
            else if (Campers.Find(camper => camper.IsIdle && CanTouch(camper)) is { } sitter) SendToBed(sitter);
            Wait(3);
        });
        TakeScreenshot("Good night");
    }

    void SendToBed(StopForTheNightTottle camper)
    {
        // The camper must finish the drink first.
        if (camper.IsHoldingProp) Tap(camper);
        else Drag(camper, camper.bedAttachPoint);
    }

    /// <summary>Uncovers a target: drags aside a camper in front of it, or chases off an animal in front of it with a tap.</summary>
    /// <param name="x">Horizontal position to which the camper is dragged, as a fraction of the screen width.</param>
    void Uncover(Target target, float x = .42f)
    {
        var obstacle = ObjectInFrontOf(target);
        if (obstacle?.GetInParents<StopForTheNightTottle>() is { } camper) Drag(camper, Target.OnScreen(x, .82f));
        else if (obstacle?.GetInParents<StopForTheNightAnimal>() is { } animal) Tap(animal);
    }

    void WakeCampers()
    {
        foreach (var camper in Campers)
        {
            if (camper.CurrentState is SleepingState && CanTouch(camper)) Drag(camper, Target.OnScreen(.4f, .75f));
        }
    }
}
