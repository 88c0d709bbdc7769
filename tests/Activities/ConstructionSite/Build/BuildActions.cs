namespace Mobbi.ConstructionSite.Tests;

/// <summary>Test helpers that simulate a player who builds a house: they tap, drag and drop bricks by hand and with the crane.</summary>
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

    /// <summary>Hides all loose bricks except one, because the crane's hook or a tap could reach another brick first.</summary>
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

    /// <summary>Drags a brick to a position without releasing it. Returns the finger.</summary>
    public static TestFinger DragBrick(PlaySession play, BuildItKiroBrick brick, Vector3 position)
    {
        var grip = TestScene.GetPixel(brick.meshRenderer.Bounds.Centre);
        var movement = TestScene.GetPixel(position) - TestScene.GetPixel(brick.Transform.Position);
        return play.Touch(grip).MoveTo(grip + movement);
    }

    /// <summary>Moves the hook of the crane to a brick until it picks up the brick. Returns the finger.</summary>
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
