using Toybox.Toys.Building;

namespace Mobbi.AmusementPark.Tests;

/// <summary>
/// Automated playthrough of the slide scene: builds a tower with two connected slides, sends a figure down both of them, and clears the
/// base plate.
/// </summary>
sealed class SlideRound() : Round("AmusementPark/Slide")
{
    const float Pitch = Grid.PegSpacing;
    const float PlateHeight = Grid.LayerHeight;
    const float BlockHeight = 4 * Grid.LayerHeight;
    const int SlideButton = 1;
    const int BlockButton = 4;

    BYOSlideSceneController game = null!;

    protected override void Play()
    {
        game = Require<BYOSlideSceneController>();
        WaitUntil("nobody shows anything any more", () => game.building.InvitationToPlayComplete, LongTimeout);
        Show("The first brick is there");
        Clear();
        var top = Until("one slide ends where another begins", UpperSeat, Build);
        Show("Two slides, one after the other");

        var kid = Until("a kid sits at the top", () => top.Attached as BYOTottle, () =>
        {
            if (game.kids.FindAll(tottle => tottle is { IsIdle: true, IsTouchable: true } && CanTouch(tottle)) is [_, ..] free)
                Drag(AnyOf(free), top);
            Wait(.6f);
        });
        Show("Ready?");
        var lower = Watch(() => kid is { IsSliding: true, AttachPoint: SlideAttachPoint seat } && seat != top);
        Until("it slides", Watch(() => kid.IsSliding), () => Tap(kid));
        Wait(.9f);
        Show("Whee!");
        Reward("the kid slides down the second slide, too", lower);
        WaitUntil("it is back home", () => !kid.IsSliding && kid.IsIdle && !kid.IsInAir);
        Clear();
        Reward("the plate is free again", () => game.building.AnchoredKiroBricks.Count == 1);
    }

    void Clear() => Until("the plate is empty", () => game.building is { AnchoredKiroBricks.Count: 1, LooseBricks.Count: 0 }, () =>
    {
        if (game.building.resetButton is { IsInteractable: true } vacuum) Tap(vacuum);
        Wait(1.5f);
    });

    /// <summary>Returns the top seat of a slide that ends where another slide begins, or null.</summary>
    SlideAttachPoint? UpperSeat() => Slides.Find(upper => Slides.Exists(lower => lower != upper
        && Vector3.Distance(upper.animationPoints[^1].Transform.Position, lower.attachpoints[0].Transform.Position) < 1))
        ?.attachpoints[0] as SlideAttachPoint;

    List<BYOSlideBrick> Slides => [.. game.building.AnchoredKiroBricks.OfType<BYOSlideBrick>()];

    void Build()
    {
        var tower = game.building.AnchoredKiroBricks.Find(static brick => !brick.isBase && brick is not BYOSlideBrick);
        // Figures on the base plate obstruct the bricks.
        bool isInTheWay = Slides.Count > 0 && game.kids.Exists(static kid => kid.IsAttached);
        if (Slides.Count > 1 || game.building.LooseBricks.Count > 2 || isInTheWay) Clear();
        else if (Slides.Count == 0) Put(SlideButton, new(2 * Pitch, PlateHeight, 0));
        else if (tower is null) Put(BlockButton, Slides[0].Transform.Position - new Vector3(4 * Pitch, 0, 0));
        else Put(SlideButton, tower.Transform.Position + new Vector3(0, BlockHeight, 0));
    }

    void Put(int button, Vector3 position)
    {
        Drag(game.Menu.Buttons[button], position);
        Wait(.5f);
    }
}
