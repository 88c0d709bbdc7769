namespace Mobbi.Treehouse.Tests;

/// <summary>
/// Automated playthrough of the campfire below the treehouse: serves food and tea, uses the slide, the music and the bridge, and occupies
/// every hiding place of the squirrel.
/// </summary>
sealed class EatPlaythrough() : Playthrough("Treehouse/Eat")
{
    SceneController_EATH camp = null!;

    Larder Larder => camp.larder;

    protected override void Play()
    {
        camp = Require<SceneController_EATH>();
        ServeFood();
        ServeTea();
        HideInHollowTree();
        UseSlide();
        PlayMusic();
        TurnBridge();
        FillSquirrelSpots();
    }

    void ServeFood()
    {
        var hasEaten = ListenFor(Audio_Treehouse.VO.character_yum_yum);
        bool usesSlide = PickRandom(false, true);
        RepeatUntil("somebody has eaten", hasEaten, () =>
        {
            TakeNextServingStep(usesSlide);
            Wait(1.2f);
        });
    }

    void TakeNextServingStep(bool usesSlide)
    {
        var winch = Larder.winch;
        bool hasFood = camp.figs.Exists(static figure => figure.HeldProps.Exists(static prop => prop is Food_EATH));
        if (hasFood) TakeScreenshot("Yum");
        else if (winch.IsMoving) Wait(1);
        else if (winch.winchAttachPoint.Attached is Food_EATH food) TakeOutOfBasket(food);
        else if (Larder.slideFoodAttachPoint.Attached is Food_EATH slidingFood) TapOrClear(slidingFood);
        else if (winch.IsAtBottom()) TapOrClear(winch);
        else if (!Larder.InfiniteFoodDoor.IsFullyOpen) OpenLarder();
        else if (Larder.InfiniteFoodAttachPoint.Attached is BaseProp nextFood && CanTouch(nextFood)) SendDown(nextFood, usesSlide);
    }

    void OpenLarder()
    {
        if (!Larder.InfiniteFoodDoor.IsSwinging) Tap(Larder.InfiniteFoodDoor);
        Wait(.6f);
        TakeScreenshot("What is behind the door?");
    }

    void SendDown(BaseProp food, bool usesSlide)
    {
        if (usesSlide) Drag(food, Larder.slideFoodAttachPoint);
        else Tap(food);
    }

    void TakeOutOfBasket(Food_EATH food)
    {
        TakeScreenshot("Down it comes");
        if (CanTouch(food)) Tap(food);
        else TapOrClear(Larder.winch);
    }

    void ServeTea()
    {
        RepeatUntil("the kettle is on the fire", () => camp.campfire.IsPotAttached, () =>
        {
            if (camp.kettle.IsTouchable && camp.kettle.AttachPoint is null) TapOrClear(camp.kettle);
            Wait(1);
        });
        TakeScreenshot("Tea is on");
        var hasDrunk = WatchForState<DrinkingState>();
        RepeatUntil("somebody drinks", hasDrunk, () =>
        {
            TapOrClear("Mug");
            Wait(1);
        });
        if (camp.figs.Find(static figure => figure.CurrentState is DrinkingState) is { } drinker && CanTouch(drinker)) Tap(drinker);
        TakeScreenshot("Slurp");
    }

    void HideInHollowTree()
    {
        var attachPoint = camp.smallTreeAttachPoint;
        RepeatUntil("a child is in the hollow tree", () => attachPoint.Attached is not null, () =>
        {
            if (camp.smallTreeDoor.IsFullyOpen) SendFigureTo(attachPoint);
            else if (!camp.smallTreeDoor.IsSwinging) TapOrClear(camp.smallTreeDoor);
            Wait(.5f);
        });
        if (attachPoint.Attached is Tottle_TH child && CanTouch(child)) Tap(child);
        Wait(.6f);
        TakeScreenshot("Peekaboo");
    }

    void UseSlide()
    {
        var hasSlid = WatchForState<SlideAlongPathState>();
        var hasBounced = WatchForState<BounceOnButtState>();
        RepeatUntil("somebody slides", hasSlid, () =>
        {
            TakeNextSlideStep();
            Wait(.5f);
        });
        Wait(.42f);
        TakeScreenshot("Whee");
        WaitForReward("and bounces", hasBounced);
        TakeScreenshot("Bump");
    }

    void TakeNextSlideStep()
    {
        var door = camp.slideDoor;
        if (door.IsSwinging) return;
        if (!door.IsFullyOpen) Tap(door);
        else if (camp.slideAttachPoint.Attached is not Tottle_TH rider) SendFigureTo(camp.slideAttachPoint);
        else if (CanTouch(rider)) Tap(rider);
    }

    // Returns a function that checks whether any figure has been in the given state since this call.
    Func<bool> WatchForState<TState>() => Watch(() => camp.figs.Exists(static figure => figure.CurrentState is TState));

    void PlayMusic()
    {
        RepeatUntil("the radio plays", () => camp.music.IsRadioMusicOn, () =>
        {
            if (camp.music.guitar.AttachPoint is not null) StopGuitar();
            else TapOrClear(camp.music.radio);
            Wait(1.2f);
        });
        Wait(2);
        TakeScreenshot("All sway");
        TapOrClear(camp.music.radio);
        RepeatUntil("somebody plays the guitar", () => camp.music.guitar.AttachPoint is not null, () =>
        {
            TapOrClear(camp.music.guitar);
            Wait(1.2f);
        });
        Wait(1);
        TakeScreenshot("A song by hand");
        RepeatUntil("the guitar is back", () => camp.music.guitar.AttachPoint is null, () =>
        {
            StopGuitar();
            Wait(1);
        });
    }

    void StopGuitar()
    {
        if (camp.figs.Find(figure => figure.GuitarHoldPoint.Attached is not null) is { } player && CanTouch(player)) Tap(player);
        else TapOrClear(camp.music.guitar);
    }

    void TurnBridge()
    {
        var attachPoint = camp.bridge.bridgeAttachPoint;
        RepeatUntil("somebody stands on the bridge", () => attachPoint.Attached is not null, () => SendFigureTo(attachPoint));
        RepeatUntil("the bridge turns", () => !camp.bridge.IsTouchable, () => TapOrClear(camp.bridge));
        Wait(.9f);
        TakeScreenshot("Over and over");
        WaitUntil("it lies still", () => camp.bridge.IsTouchable);
    }

    void FillSquirrelSpots()
    {
        var squirrel = camp.hunt.squirrel;
        var spots = camp.hunt.squirrelAttachPoints;
        TakeScreenshot("Where is the squirrel?");
        var hasCheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        RepeatUntil("it has no place left", hasCheered, () =>
        {
            if (!squirrel.Object.IsActive)
            {
                BringSquirrelBack();
                return;
            }
            var freeSpots = spots.FindAll(static attachPoint => attachPoint.IsAvailable);
            if (freeSpots.Count > 0) SendFigureTo(NearestToSquirrel(freeSpots));
            Wait(.6f);
        });
        Wait(.8f);
        TakeScreenshot("Hooray");
    }

    // Frees one of the squirrel's hiding places by dragging a figure away, so that the squirrel comes back.
    void BringSquirrelBack()
    {
        var sitter = camp.hunt.squirrelAttachPoints.Select(static attachPoint => attachPoint.Attached)
            .OfType<Tottle_TH>().First(static figure => figure.IsTouchable);
        if (CanTouch(sitter)) Drag(sitter, Target.OnScreen(.42f, .2f));
        Wait(1);
    }

    /// <summary>Taps a target. If something covers the target, clears that away instead.</summary>
    void TapOrClear(Target target)
    {
        if (CanTouch(target)) Tap(target);
        else if (ObjectInFrontOf(target) is { } cover) ClearAway(cover);
        Wait(.3f);
    }

    void ClearAway(SceneObject cover)
    {
        // A figure that comes near the squirrel makes it hop away.
        if (cover == camp.hunt.squirrel.Object) SendFigureTo(NearestToSquirrel(camp.hunt.squirrelAttachPoints));
        else if (cover.Get<Tottle_TH>() is { IsHoldingProp: false } figure && CanTouch(figure))
            Drag(figure, Target.OnScreen(PickRandom(.35f, .5f, .6f), .12f));
        else if (cover.Get<TappableWindowOrDoor>() is not null) Tap(cover);
    }

    AttachPoint NearestToSquirrel(List<AttachPoint> spots) =>
        spots.MinBy(attachPoint => Vector3.Distance(attachPoint.Transform.Position, camp.hunt.squirrel.Transform.Position))!;

    /// <summary>Drags a free figure to an attach point. If no suitable figure can be touched, uncovers one instead.</summary>
    void SendFigureTo(AttachPoint attachPoint)
    {
        var freeFigures = camp.figs.FindAll(figure => IsFree(figure) && figure.attachPoints.Contains(attachPoint) && CanTouch(figure));
        if (ChooseFigure(freeFigures, attachPoint) is { } figure) Drag(figure, attachPoint);
        else UncoverFigure(freeFigures, attachPoint);
        Wait(.5f);
    }

    /// <summary>
    /// Uncovers a figure that is behind another figure or a door: drags the figure in front to the attach point, or opens the door.
    /// </summary>
    void UncoverFigure(List<Tottle_TH> freeFigures, AttachPoint attachPoint)
    {
        var covers = camp.figs.Where(figure => !CanTouch(figure)).Select(static figure => ObjectInFrontOf(figure))
            .OfType<SceneObject>().ToList();
        var coveringFigure = covers.Select(static cover => cover.Get<Tottle_TH>()).OfType<Tottle_TH>().FirstOrDefault(freeFigures.Contains);
        if (coveringFigure is not null) Drag(coveringFigure, attachPoint);
        else if (covers.Find(static cover => cover.Get<TappableWindowOrDoor>() is not null) is { } door) Tap(door);
    }

    static bool IsFree(Tottle_TH figure) =>
        (figure.IsIdle || figure.CurrentState is SwayingState) && figure is { IsBusy: false, IsHoldingProp: false };

    // Returns the figure to drag to an attach point. Prefers figures that stand on the ground, and then figures that do not block the
    // squirrel. A figure that blocks the squirrel only moves to places that the squirrel does not use.
    Tottle_TH? ChooseFigure(List<Tottle_TH> freeFigures, AttachPoint attachPoint)
    {
        var squirrelSpots = camp.hunt.squirrelAttachPoints;
        var figure = freeFigures.Find(static figure => !figure.IsAttached)
            ?? freeFigures.Find(figure => !squirrelSpots.Contains(figure.AttachPoint!));
        if (figure is not null || squirrelSpots.Contains(attachPoint)) return figure;
        return freeFigures.FirstOrDefault();
    }
}
