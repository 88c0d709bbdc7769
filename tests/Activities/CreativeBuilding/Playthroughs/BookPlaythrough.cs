namespace Mobbi.CreativeBuilding.Tests;

/// <summary>
/// Base class for automated playthroughs of a puzzle book. Builds all remaining models of the book, or the last model again if none is
/// left.
/// </summary>
abstract class BookPlaythrough(string place, Hand hand = Hand.Both) : Playthrough(place)
{
    // Delay after a brick has missed its position, in seconds. Meanwhile, the game removes bricks that block the model.
    const float HintTimeout = 6;
    const float BookTimeout = 900;

    const float LargestBrick = 4;

    // Minimum distance of touches from the edge of the screen, in pixels.
    const float ScreenMargin = 8;

    FreeBuildController game = null!;
    ReferencePanel panel = null!;
    RedoPuzzle redo = null!;

    bool IsLastModelOffered => panel.referenceImage.Texture == redo.redoImage;

    protected override void Play()
    {
        game = Require<FreeBuildController>();
        panel = Require<ReferencePanel>();
        redo = Require<RedoPuzzle>();
        RepeatUntil("a model is to be built", () => game is { CurrentLevel: > 0, LevelComplete: false }, () =>
        {
            if (game.LevelComplete && IsLastModelOffered && CanTouch(panel)) Tap(panel);
        });
        RepeatUntil("all models are built", () => game.LevelComplete, PlayNextStep, BookTimeout);
        WaitForReward("the last star comes", () => CanSee("Prize") || CanSee("Big star"));
        Wait(11);
        WaitUntil("the panel offers the last model again", () => IsLastModelOffered);
        TouchScenery();
        TakeScreenshot($"The {game.buildBlueprints[^1].Name.ToLowerInvariant()} is finished");
    }

    void PlayNextStep()
    {
        if (panel.IsEnlarged) ShrinkPicture();
        else if (game.CurrentLevel == 0) return;
        else if (panel.IsShowingOlderLevel) GoToCurrentPage();
        else if (game.BuildComplete) GoToNextPage();
        else if (Model is { FullyExploded: true, TappedBlock: null } model) PlaceNextBrick(model);
    }

    BuildBlueprint Model
    {
        get
        {
            var blueprint = game.CurrentBlueprint;
            return blueprint is MultipleBuildBlueprints multiple ? multiple.Next : blueprint;
        }
    }

    void ShrinkPicture()
    {
        Wait(.8f);
        Tap(panel);
        Wait(.5f);
    }

    // Turns forward to the current page, if an earlier touch has turned the pages back.
    void GoToCurrentPage()
    {
        Tap(panel.nextArrow);
        Wait(1);
    }

    void GoToNextPage()
    {
        if (!panel.nextArrow.Object.IsActive) return;
        Wait(1.5f);
        TouchScenery();
        if (hand == Hand.Both && game.CurrentLevel == 1) SeatGuests();
        TakeScreenshot($"The {game.CurrentBlueprint.Name.ToLowerInvariant()} is finished");
        Tap(panel.nextArrow);
    }

    // Seats figures on the finished model. They leave the model when the next one begins.
    void SeatGuests()
    {
        foreach (var guest in FindAll<Animal>().Where(animal => animal.Seat is null && CanTouch(animal)))
        {
            // The model may have been dragged to the edge of the screen.
            var seats = BrickBuilding.Instance.SnapPegsForHuman;
            if (seats.Find(seat => seat.CanAttach(guest) && CanSee(seat) && CanSee(AboveSeat(seat))) is not { } seat) return;
            Drag(guest, onto: AboveSeat(seat));
            Wait(.5f);
            TakeScreenshot("A seat on what is built");
        }

        static Target AboveSeat(BaseSnapPeg seat) => Target.Beside(seat, 0, .8f).Named("a seat");
    }

    // Taps every prop on the current page, to find props without sound or animation. The monkey tests rarely get beyond the first pages.
    void TouchScenery()
    {
        if (hand != Hand.Drags) return;
        foreach (var prop in FindAll<Toybox.Toys.TapResponse>().Where(prop => CanTouch(prop))) Tap(prop);
    }

    void PlaceNextBrick(BuildBlueprint model)
    {
        // The model is complete when the last bricks have landed.
        if (model.CorrectBricks.Count == 0) Wait(1.5f);
        var spot = model.BrickPositions[model.GetTapPosition()];
        var looseBrick = spot.AcceptableBrick!.SimilarBlocks.Find(static brick => !brick.IsLocked && !brick.IsClicked);
        int placedBricks = model.CorrectBricks.Count;
        if (looseBrick is not null)
        {
            if (placedBricks == 1 && game.CurrentLevel is 1 or 3 or 5) TakeScreenshot($"Bricks for the {model.Name.ToLowerInvariant()}");
            MoveToSpot(looseBrick, spot, isSecondBrick: placedBricks % 2 == 1);
        }
        if (model.CorrectBricks.Count > placedBricks) return;
        if (hand != Hand.Both) throw Failure($"\"{spot.AcceptableBrick.Name}\" has not gone to its spot.");
        Wait(HintTimeout);
    }

    // Moves a brick to its position with a tap or a drag. Hand.Both alternates between the two gestures.
    void MoveToSpot(FreeBuildKiroBrick brick, PositionMarker spot, bool isSecondBrick)
    {
        bool isTapped = hand == Hand.Taps || hand == Hand.Both && isSecondBrick;
        if (isTapped) Tap(brick);
        else DragBrick(brick, spot.Transform.Position);
        Wait(.6f);
    }

    void DragBrick(FreeBuildKiroBrick brick, Vector3 position)
    {
        var finger = Press(brick);
        Plane brickPlane = new(Vector3.UnitZ, -brick.Transform.Position.Z);
        var touchPoint = GeometryClasses.FindIntersection(brickPlane, Camera.Main!.RayThrough(finger.Pixel))!.Value;
        var grip = touchPoint - brick.Transform.Position;
        // The brick may have just left the screen and reappeared from above.
        if (grip.Length() > LargestBrick)
        {
            finger.Lift();
            return;
        }
        // Simulates the imprecise drags of small children, which miss the target slightly.
        Vector3 inaccuracy = new(.15f, .15f, 0);
        var target = Camera.Main!.ToScreen(position + grip with { Z = 0 } + inaccuracy).AsVector2();
        finger.MoveTo(Vector2.Clamp(target, new(ScreenMargin), Screen.Size - new Vector2(ScreenMargin)));
        Wait(.3f);
        finger.Lift();
    }
}
