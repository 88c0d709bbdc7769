using Mobbi.Props;
using Mobbi.Tottle;
using Toybox.Toys.Household;

namespace Mobbi.HomeDecorating.Tests;

/// <summary>
/// Automated playthrough of the kitchen: builds a cupboard with a number, opens the drawers, hands out a cake, taps the mixer until it
/// splatters, and clears the base plate.
/// </summary>
sealed class KitchenPlaythrough() : Playthrough("HomeDecorating/Kitchen")
{
    SceneController_DECO controller = null!;

    BrickBuilding_DECO Building => controller.building;

    bool IsEmpty => Building.AnchoredKiroBricks.Count + Building.LooseBricks.Count == 1;

    protected override void Play()
    {
        controller = Require<SceneController_DECO>();
        ClearBoard();
        TakeScreenshot("A board to build on");
        HandOutProp();
        SeatFigureInWindow();
        OpenWindow();
        BuildKitchen();
        OpenDrawers();
        SplashInBasin();
        OverloadMixer();
        ClearBoard();
        WaitForReward("the board is free again", () => IsEmpty);
    }

    void BuildKitchen()
    {
        const int Cupboard = 0, Drawers = 1, Counter = 3, Lamp = 4;
        var hasSpoken = Watch(() => controller.Require<SoundSource>().IsPlaying);
        bool isComplete = false;
        RepeatUntil("the kitchen is complete", () => isComplete, () =>
        {
            isComplete = TryPlaceBrick(Cupboard, peg: 1, layer: 1) && TryPlaceBrick(Counter, peg: 1, layer: 4)
                && TryPlaceBrick(Drawers, peg: 4, layer: 1) && TryPlaceBrick(Lamp, peg: 4, layer: 4);
            // A brick that would hide somebody's face goes onto other pegs, where it may be in the way of the next ones.
            if (!isComplete) ClearBoard();
        });
        WaitUntil("a number is spoken", hasSpoken);
        TakeScreenshot("A kitchen of my own");
    }

    // Places a brick whose middle is between a peg of the board and the next one. Returns false if it has no space there.
    bool TryPlaceBrick(int menuIndex, int peg, int layer)
    {
        const int MaxAttempts = 6;
        int oldCount = Building.AnchoredKiroBricks.Count;
        for (int i = 0; i < MaxAttempts && Building.AnchoredKiroBricks.Count <= oldCount; i++)
        {
            var board = Building.AnchoredKiroBricks[0].Transform.Position;
            Target place = board + Grid.GetPosition(peg - 2, layer, 0) + new Vector3(0, .2f, 0);
            Drag(controller.menu.Buttons[menuIndex], place.Named("the board"));
            Wait(.8f);
        }
        return Building.AnchoredKiroBricks.Count > oldCount;
    }

    void OpenDrawers()
    {
        foreach (var drawer in FindAll<TappableEffect>().Where(static effect => effect.drawer is not null))
        {
            RepeatUntil("it slides out", () => drawer.IsAnimating, () => Tap(drawer));
            Wait(.7f);
            TakeScreenshot(drawer.Name);
        }
    }

    void SplashInBasin()
    {
        var basin = Require<TappableEffect>("Basin");
        if (!CanTouch(basin)) return;
        Tap(basin);
        Wait(.5f);
        TakeScreenshot("Splash!");
    }

    void OpenWindow()
    {
        if (FindAll<TappableWindowOrDoor>().Find(window => !window.isOpen && CanTouch(window)) is not { } window) return;
        Tap(window);
        Wait(.5f);
        TakeScreenshot("Fresh air");
    }

    void HandOutProp()
    {
        var hands = controller.propPlaces.Where(attachPoint => attachPoint.GetInParents<MobbiTottle>() is not null).ToList();
        RepeatUntil("somebody holds a thing", () => hands.Exists(static attachPoint => attachPoint.Attached is not null), () =>
        {
            // If no prop can be touched, a figure in front of the shelf is dragged aside.
            if (controller.props.Find(candidate => CanTouch(candidate)) is { } prop) Drag(prop, onto: PickRandom(hands));
            else Drag(PickFigure(), Target.OnScreen(.34f, .4f));
            Wait(.6f);
        });
        TakeScreenshot("Would you like some?");
    }

    void SeatFigureInWindow()
    {
        var seat = controller.tottlePlaces[0];
        RepeatUntil("somebody sits in the window", () => seat.Attached is not null, () =>
        {
            // The target is above the seat, because the finger holds a figure behind the base plate by its head.
            Drag(PickFigure(), onto: Target.Beside(seat, 0, .9f).Named("the window"));
            Wait(.5f);
        });
        Wait(.5f);
        TakeScreenshot("A seat with a view");
    }

    /// <summary>Returns a random figure that can be touched.</summary>
    RoomTottle PickFigure() => PickRandom(controller.tottles.FindAll(tottle => CanTouch(tottle)));

    void OverloadMixer()
    {
        var mixer = controller.mixer;
        var hasSplattered = Watch(() => mixer.splatEffect.IsShowing);
        RepeatUntil("the picture is splattered", hasSplattered, () =>
        {
            if (!mixer.IsTouchable || !CanTouch(mixer)) return;
            Tap(mixer);
            Wait(.6f);
            TakeScreenshot("Faster and faster");
        });
        Wait(.3f);
        TakeScreenshot("Four taps are too many");
        WaitUntil("the mixer is clean", () => mixer.TouchCount == 0);
    }

    void ClearBoard()
    {
        RepeatUntil("the vacuum has taken all", () => IsEmpty, () =>
        {
            if (Building.resetButton!.IsInteractable) Tap(Building.resetButton);
            Wait(.5f);
            TakeScreenshot("Up and away");
        });
        Wait(2);
    }
}
