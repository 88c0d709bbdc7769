namespace Mobbi.ConstructionSite.Tests;

/// <summary>
/// Automated playthrough of the house building: places all bricks of a house with the crane, drags and taps, and collects the star.
/// </summary>
sealed class BuildPlaythrough() : Playthrough("ConstructionSite/Build")
{
    BuildItController controller = null!;
    int turn;

    enum WayToPlace { Crane, Drag, Tap }

    WayToPlace NextWayToPlace => (WayToPlace)(turn % 3);

    protected override void Play()
    {
        controller = Require<BuildItController>();
        var house = RepeatUntil("a house is to be built", () => controller.ActiveBuild is { IsBuildComplete: false } next ? next : null);
        RepeatUntil("the house stands", () => house.IsBuildComplete, () => TakeBuildingStep(house));
        Wait(1.4f);
        var star = controller.buildItUIController.collectedStar;
        WaitForReward("there is a star", () => star.Object.IsActiveInHierarchy);
        if (CanTouch(star)) Tap(star);
    }

    void TakeBuildingStep(BuildBlueprint house)
    {
        var ui = controller.buildItUIController;
        bool isTruckUnloading = !house.FullyExploded && house.buildComponenets.Count(static brick => brick.Interactable) == 2;
        if (ui.IsMaximized) Tap(ui.referenceImage);
        else if (isTruckUnloading) TakeScreenshot("The truck tips out the bricks");
        else if (house.FullyExploded && !ui.backgroundBlocker.IsActive && house.TappedBlock is null) PlaceNext(house);
    }

    // Places the next brick by crane, by drag and by tap in turn. Waits for a hint before the first brick.
    void PlaceNext(BuildBlueprint house)
    {
        if (turn == 0)
        {
            Wait(house.timeOutPeriod + 1);
            TakeScreenshot("It is shown what comes next");
        }
        var place = house.BrickPositions[house.GetTapPosition()];
        if (FindBrickInTheWay(house, place) is { } brickInTheWay) PutAside(house, brickInTheWay);
        else if (FindNextBrick(house) is { } next) PlaceBrick(next, place);
        else return;
        // Sometimes skips one of the three gestures, so that the same house is built differently after a restart.
        turn += PickRandom(1, 1, 2);
        Wait(.8f);
    }

    // Returns the highest placed brick if any brick is misplaced or blocks the next position from above, or null.
    static FreeBuildKiroBrick? FindBrickInTheWay(BuildBlueprint house, PositionMarker place)
    {
        var placed = house.buildComponenets.Where(static brick => brick.IsClicked).ToList();
        float maxHeight = place.Transform.Position.Y + .1f;
        bool isBlocked = placed.Exists(brick => !brick.IsCorrectlyPlaced || brick.Transform.Position.Y > maxHeight);
        return isBlocked ? placed.MaxBy(static brick => brick.Transform.Position.Y) : null;
    }

    BuildItKiroBrick? FindNextBrick(BuildBlueprint house) => house.buildComponenets.OfType<BuildItKiroBrick>()
        .FirstOrDefault(brick => brick.CanBeHooked && house.CorrectTapOption(brick) && CanTouch(brick));

    void PlaceBrick(BuildItKiroBrick brick, PositionMarker place)
    {
        switch (NextWayToPlace)
        {
            case WayToPlace.Crane: Hoist(brick, place); break;
            case WayToPlace.Drag: Drag(brick, onto: Target.Beside(place, 0, brick.HookOffset / 2).Named("its place")); break;
            case WayToPlace.Tap: Tap(brick); break;
        }
    }

    // Drags a brick to the side. If a loose brick covers it, drags that brick away instead.
    void PutAside(BuildBlueprint house, Component brick)
    {
        var movable = CanTouch(brick) ? brick : house.buildComponenets.Where(other => other.Interactable && CanTouch(other))
            .MinBy(other => (other.Transform.Position - brick.Transform.Position).With(z: 0).Length());
        if (movable is not null) Drag(movable, onto: Target.OnScreen(PickRandom(.25f, .7f, .8f), .12f).Named("the side"));
    }

    void Hoist(BuildItKiroBrick brick, PositionMarker spot)
    {
        var crane = controller.buildItCrane;
        var finger = Press(crane.hook).MoveTo(Target.Beside(brick.hookPoint, 0), seconds: .8f);
        for (int i = 0; i < 40 && !crane.IsHoldingBrick; i++) Wait(.1f);
        // The crane releases the first brick too early, so that it falls back to the other loose bricks.
        if (crane.KiroBrick is { } held && turn > 0)
        {
            finger.MoveTo(Target.Beside(spot, 0, held.HookOffset + .3f), seconds: 1);
            Wait(1.5f);
            TakeScreenshot("The crane carries a brick");
        }
        finger.Lift();
    }
}
