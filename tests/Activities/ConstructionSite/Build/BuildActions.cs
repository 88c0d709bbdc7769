namespace Mobbi.ConstructionSite.Tests;

/// <summary>
/// Test helpers that simulate a player building a house: tapping, dragging and dropping bricks by hand and with the crane.
/// </summary>
static class BuildActions
{
    /// <summary>Opens the scene, and waits until all bricks of a house lie in front of it.</summary>
    /// <param name="name">Name of the house, or null for a random house.</param>
    public static (PlaySession Play, BuildItController Controller, BuildItBuildBlueprint House) DeliverHouse(int seed, string? name = null)
    {
        var (play, controller) = TestScene.Open<BuildItController>("Build", seed);
        if (name is not null) controller.buildBlueprints = Array.FindAll(controller.buildBlueprints, house => house.Name == name);
        play.WaitUntil(() => controller.buildItUIController.IsMaximized).Tap("House picture");
        var house = (BuildItBuildBlueprint)controller.ActiveBuild!;
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        return (play, controller, house);
    }

    public static List<BuildItKiroBrick> GetBricks(BuildBlueprint house) => [.. house.buildComponenets.OfType<BuildItKiroBrick>()];

    public static BuildItKiroBrick FindNextBrick(BuildBlueprint house) =>
        GetBricks(house).First(brick => !brick.IsClicked && house.CorrectTapOption(brick));

    public static void PlaceFirstBricks(PlaySession play, BuildBlueprint house, int count)
    {
        foreach (var marker in house.BrickPositions.Take(count))
        {
            marker.AcceptableBrick!.Click();
            play.Wait(1);
        }
    }

    /// <summary>Hides all loose bricks except one, so that a tap or the crane's hook cannot reach another brick first.</summary>
    public static void HideOtherLooseBricks(List<BuildItKiroBrick> bricks, BuildItKiroBrick visibleBrick)
    {
        foreach (var brick in bricks.Where(static brick => !brick.IsClicked))
        {
            brick.Interactable = brick == visibleBrick;
            brick.Object.IsActive = brick == visibleBrick;
        }
    }

    public static PlaySession TapBrick(PlaySession play, BuildItKiroBrick brick) => play.Tap(brick.meshRenderer.Bounds.Centre);

    public static void DropBrick(PlaySession play, BuildItKiroBrick brick, Vector3 position)
    {
        brick.Transform.Position = position;
        brick.OverridePointerUp();
        play.Wait(1);
    }

    /// <summary>Drags a brick to a position, and returns the finger, which still holds it.</summary>
    public static TestFinger DragBrick(PlaySession play, BuildItKiroBrick brick, Vector3 position)
    {
        var grip = TestScene.GetPixel(brick.meshRenderer.Bounds.Centre);
        var movement = TestScene.GetPixel(position) - TestScene.GetPixel(brick.Transform.Position);
        return play.Touch(grip).MoveTo(grip + movement);
    }

    /// <summary>Moves the crane's hook to a brick until it picks the brick up. Returns the finger, which stays on the screen.</summary>
    public static TestFinger PickUpWithCrane(PlaySession play, BuildItController controller, BuildItKiroBrick brick)
    {
        var crane = controller.buildItCrane;
        var finger = play.Touch("Cabin").MoveTo(Screen.Size * new Vector2(.5f, .8f), seconds: .2f).MoveTo(brick.hookPoint.Position);
        for (int i = 0; i < 60 && !crane.IsHoldingBrick; i++) play.Wait(.1f);
        Assert.True(crane.IsHoldingBrick,
            $"The hook stays at {crane.hookBase.Position:F1}, the brick is at {brick.hookPoint.Position:F1}.");
        return finger;
    }
}
