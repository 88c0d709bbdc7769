using Toybox.Toys.Building;

namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the slide scene: builds a tower with two connected slides, sends a figure down both of them, and clears the
/// base plate.
/// </summary>
sealed class SlidePlaythrough() : Playthrough("AmusementPark/Slide")
{
    const float PlateHeight = Grid.LayerHeight;
    const float BlockHeight = 4 * Grid.LayerHeight;
    const int SlideButton = 1;
    const int BlockButton = 4;

    BYOSlideSceneController game = null!;

    List<BYOSlideBrick> Slides => [.. game.building.AnchoredKiroBricks.OfType<BYOSlideBrick>()];

    protected override void Play()
    {
        game = Require<BYOSlideSceneController>();
        WaitUntil("nobody shows anything any more", () => game.building.InvitationToPlayComplete, LongTimeout);
        TakeScreenshot("The first brick is there");
        ClearPlate();
        var upperSeat = RepeatUntil("one slide ends where another begins", FindUpperSeat, BuildNextBrick);
        TakeScreenshot("Two slides, one after the other");
        SlideDownFrom(upperSeat);
        ClearPlate();
        WaitForReward("the plate is free again", () => game.building.AnchoredKiroBricks.Count == 1);
    }

    void SlideDownFrom(SlideAttachPoint upperSeat)
    {
        var kid = RepeatUntil("a kid sits at the top", () => upperSeat.Attached as BYOTottle, () =>
        {
            var freeKids = game.kids.FindAll(kid => kid is { IsIdle: true, IsTouchable: true } && CanTouch(kid));
            if (freeKids.Count > 0) Drag(PickRandom(freeKids), upperSeat);
            Wait(.6f);
        });
        TakeScreenshot("Ready?");
        var hasReachedLowerSlide = Watch(() => kid is { IsSliding: true, AttachPoint: SlideAttachPoint seat } && seat != upperSeat);
        RepeatUntil("it slides", Watch(() => kid.IsSliding), () => Tap(kid));
        Wait(.9f);
        TakeScreenshot("Whee!");
        WaitForReward("the kid slides down the second slide, too", hasReachedLowerSlide);
        WaitUntil("it is back home", () => !kid.IsSliding && kid.IsIdle && !kid.IsInAir);
    }

    void ClearPlate()
    {
        RepeatUntil("the plate is empty", () => game.building is { AnchoredKiroBricks.Count: 1, LooseBricks.Count: 0 }, () =>
        {
            if (game.building.resetButton is { IsInteractable: true } vacuum) Tap(vacuum);
            Wait(1.5f);
        });
    }

    /// <summary>Returns the top seat of a slide that leads into another slide, or null if there is none.</summary>
    SlideAttachPoint? FindUpperSeat()
    {
        var slides = Slides;
        var upperSlide = slides.Find(upper => slides.Exists(lower => lower != upper && LeadsTo(upper, lower)));
        return upperSlide?.attachpoints[0] as SlideAttachPoint;
    }

    static bool LeadsTo(BYOSlideBrick upper, BYOSlideBrick lower)
    {
        const float MaxGap = 1;
        var end = upper.animationPoints[^1].Transform.Position;
        return Vector3.Distance(end, lower.attachpoints[0].Transform.Position) < MaxGap;
    }

    void BuildNextBrick()
    {
        var tower = game.building.AnchoredKiroBricks.Find(static brick => !brick.isBase && brick is not BYOSlideBrick);
        var slides = Slides;
        // Figures on the base plate obstruct the bricks.
        bool isKidInTheWay = slides.Count > 0 && game.kids.Exists(static kid => kid.IsAttached);
        if (slides.Count > 1 || game.building.LooseBricks.Count > 2 || isKidInTheWay) ClearPlate();
        else if (slides.Count == 0) DragFromMenu(SlideButton, new(2 * Grid.PegSpacing, PlateHeight, 0));
        else if (tower is null) DragFromMenu(BlockButton, slides[0].Transform.Position - new Vector3(4 * Grid.PegSpacing, 0, 0));
        else DragFromMenu(SlideButton, tower.Transform.Position + new Vector3(0, BlockHeight, 0));
    }

    void DragFromMenu(int button, Vector3 position)
    {
        Drag(game.Menu.Buttons[button], position);
        Wait(.5f);
    }
}
