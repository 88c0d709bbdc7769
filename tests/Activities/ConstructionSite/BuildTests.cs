namespace Mobbi.ConstructionSite.Tests;

public sealed class BuildTests
{
    [Theory]
    [InlineData("Cottage", 1)]
    [InlineData("Tower house", 2)]
    [InlineData("Shop", 3)]
    [InlineData("Shop", 4)]
    [InlineData("Long house", 5)]
    [InlineData("Long house", 6)]
    public void Loose_bricks_lie_side_by_side_and_the_crane_can_place_each_of_them(string name, int seed)
    {
        var (play, controller, house) = DeliverHouse(seed, name);
        play.Wait(1);
        var bricks = GetBricks(house);
        Assert.All(bricks, static brick => Assert.Equal(0, brick.Transform.Position.Y, .1f));

        foreach (var marker in house.BrickPositions)
        {
            var brick = FindNextBrick(house);
            HideOtherLooseBricks(bricks, brick);
            var finger = PickUpWithCrane(play.Wait(1), controller, brick);
            var hookPosition = marker.Transform.Position.Add(y: brick.HookOffset + .3f);
            finger.MoveTo(hookPosition).Wait(4).Lift().Wait(2);
            Assert.True(marker.IsLocked,
                $"The crane does not get {brick.Name} to {marker.Transform.Position:F1}: it is at {brick.Transform.Position:F1}.");
        }
        Assert.True(house.IsBuildComplete);
    }

    [Fact]
    public void A_brick_released_by_the_crane_during_the_delivery_falls()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        house.FullyExploded = false;
        var finger = PickUpWithCrane(play, controller, GetBricks(house)[0]);
        var heldBrick = controller.buildItCrane.KiroBrick!;
        finger.MoveTo(Screen.Size * new Vector2(.3f, .7f)).Wait(1);
        float heldHeight = heldBrick.Transform.Position.Y;

        finger.Lift().Wait(.4f);

        Assert.True(heldBrick.Transform.Position.Y < heldHeight - 1);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Bricks_dropped_behind_the_picture_return_to_the_row(int droppedCount)
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        var picture = controller.buildItUIController.houseInspirationImage.Transform.Position;

        foreach (var brick in house.buildComponenets.Take(droppedCount))
            brick.Transform.Position = picture with { Z = house.Transform.Position.Z };
        play.Wait(2);

        // The bricks lie side by side, not stacked.
        Assert.All(house.buildComponenets, static brick =>
        {
            Assert.Equal(BuildItController.LooseBrickZ, brick.Transform.Position.Z, .1f);
            Assert.Equal(0, brick.Transform.Position.Y, .1f);
        });
    }

    [Fact]
    public void Shaking_a_brick_before_or_while_it_reappears_does_not_change_its_final_size()
    {
        var (play, _, house) = DeliverHouse(seed: 1);
        var brick = GetBricks(house)[0];

        brick.ShakeAsPrompt();
        brick.OffScreen();
        play.Wait(.1f);
        Assert.InRange(brick.Transform.LocalScale.X, .2f, .8f);
        brick.ShakeAsPrompt();
        play.Wait(2);

        Assert.Equal(Vector3.One, brick.Transform.LocalScale);
    }

    [Fact]
    public void A_roof_placed_too_early_shakes_when_the_window_is_tapped_and_can_be_removed_by_a_tap()
    {
        var (play, _, house) = DeliverHouse(seed: 1, name: "Tower house");
        PlaceFirstBricks(play, house, count: 2);
        var bricks = GetBricks(house);
        var window = bricks.Find(static brick => brick.Name.Contains("Window"))!;
        var roof = bricks.Find(static brick => brick.Name.Contains("roof"))!;
        var windowPosition = house.BrickPositions[2].Transform.Position;
        DropBrick(play, roof, windowPosition.Add(y: .1f));
        Assert.Same(roof, house.BlockingBrick);

        HideOtherLooseBricks(bricks, window);
        TapBrick(play, window).Wait(.1f);
        Assert.NotEqual(Vector3.One, roof.Transform.LocalScale);

        TapBrick(play.Wait(1), roof).Wait(2);
        Assert.False(roof.IsClicked);

        TapBrick(play, window).Wait(2);
        Assert.True(window.IsCorrectlyPlaced);
    }

    [Fact]
    public void A_house_with_misplaced_bricks_can_be_corrected_by_taps_alone()
    {
        const int MaxTaps = 12;
        var (play, _, house) = DeliverHouse(seed: 1, name: "Tower house");
        var window = GetBricks(house).Find(static brick => brick.Name.Contains("Window"))!;
        var firstBrick = (BuildItKiroBrick)house.BrickPositions[0].AcceptableBrick!;
        // The window is in the position of the first brick, which is on top of it.
        var position = house.BrickPositions[0].Transform.Position;
        DropBrick(play, window, position.Add(y: .1f));
        Assert.True(window is { IsClicked: true, IsLocked: false });
        DropBrick(play, firstBrick, position.Add(y: window.HookOffset + .1f));
        Assert.True(firstBrick is { IsClicked: true, IsLocked: false });

        for (int i = 0; i < MaxTaps && !house.IsBuildComplete; i++)
        {
            var nextBrick = house.BlockingBrick ?? GetBricks(house).First(brick => !brick.IsLocked && house.CorrectTapOption(brick));
            TapBrick(play, nextBrick).Wait(2);
        }

        Assert.True(house.IsBuildComplete);
    }

    [Theory]
    [InlineData(-.7f, .3f)]
    [InlineData(.6f, .6f)]
    public void A_roof_dropped_above_the_house_snaps_into_place(float offsetX, float offsetY)
    {
        var (play, _, house) = DeliverHouse(seed: 1, name: "Cottage");
        PlaceFirstBricks(play, house, count: house.BrickPositions.Count - 1);
        var roof = GetBricks(house).Single(static brick => !brick.IsClicked);

        DragBrick(play, roof, house.BrickPositions[^1].Transform.Position.Add(x: offsetX, y: offsetY)).Lift().Wait(1);

        Assert.True(roof.IsCorrectlyPlaced);
    }

    /// <summary>The brick falls onto free ground, or past another brick that is already in a higher position.</summary>
    [Theory]
    [InlineData("Cottage", 0, 1.4f)]
    [InlineData("Cottage", 0, 2)]
    [InlineData("Tower house", 2, 1.8f)]
    public void A_brick_dropped_high_above_its_position_snaps_into_place_on_its_way_down(string name, int placedCount, float height)
    {
        var (play, _, house) = DeliverHouse(seed: 1, name);
        PlaceFirstBricks(play, house, placedCount);
        var brick = FindNextBrick(house);

        DragBrick(play, brick, house.BrickPositions[placedCount].Transform.Position.Add(y: height)).Wait(.5f).Lift().Wait(1);

        Assert.True(brick.IsCorrectlyPlaced);
    }

    [Fact]
    public void Leaving_during_the_celebration_starts_only_one_new_house()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        PlaceFirstBricks(play, house, count: house.BrickPositions.Count);
        Assert.True(house.IsBuildComplete);

        play.Tap("Right arrow").Wait(1.5f).Tap("Left arrow").WaitUntil(() => controller.ActiveBuild is not null);
        var nextHouse = controller.ActiveBuild;
        play.Wait(8);

        Assert.Same(nextHouse, controller.ActiveBuild);
    }

    [Fact]
    public void Bricks_invite_the_player_only_after_the_picture_in_front_of_them_is_closed()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        play.Tap("Right arrow").Wait(1.5f).Tap("Left arrow").WaitUntil(() => controller.buildItUIController.IsMaximized);

        Assert.Throws<PlayException>(() => play.WaitUntil(DoesAnyBrickHop, timeout: 17));
        play.Tap("House picture").WaitUntil(DoesAnyBrickHop, timeout: 9);

        bool DoesAnyBrickHop() => house.buildComponenets.Any(static brick => brick.Transform.Position.Y > .3f);
    }

    /// <summary>Opens the scene, and waits until all bricks of a house lie in front of it.</summary>
    /// <param name="name">Name of the house, or null for a random house.</param>
    static (PlaySession Play, BuildItController Controller, BuildItBuildBlueprint House) DeliverHouse(int seed, string? name = null)
    {
        var (play, controller) = TestScene.Open<BuildItController>("Build", seed);
        if (name is not null) controller.buildBlueprints = Array.FindAll(controller.buildBlueprints, house => house.Name == name);
        play.WaitUntil(() => controller.buildItUIController.IsMaximized).Tap("House picture");
        var house = (BuildItBuildBlueprint)controller.ActiveBuild!;
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        return (play, controller, house);
    }

    static List<BuildItKiroBrick> GetBricks(BuildBlueprint house) => [.. house.buildComponenets.OfType<BuildItKiroBrick>()];

    static BuildItKiroBrick FindNextBrick(BuildBlueprint house) =>
        GetBricks(house).First(brick => !brick.IsClicked && house.CorrectTapOption(brick));

    static void PlaceFirstBricks(PlaySession play, BuildBlueprint house, int count)
    {
        foreach (var marker in house.BrickPositions.Take(count))
        {
            marker.AcceptableBrick!.Click();
            play.Wait(1);
        }
    }

    /// <summary>Hides all loose bricks except one, because the crane's hook or a tap could reach another brick first.</summary>
    static void HideOtherLooseBricks(List<BuildItKiroBrick> bricks, BuildItKiroBrick visibleBrick)
    {
        foreach (var brick in bricks.Where(static brick => !brick.IsClicked))
        {
            brick.Interactable = brick == visibleBrick;
            brick.Object.IsActive = brick == visibleBrick;
        }
    }

    static PlaySession TapBrick(PlaySession play, BuildItKiroBrick brick) => play.Tap(brick.meshRenderer.Bounds.Centre);

    static void DropBrick(PlaySession play, BuildItKiroBrick brick, Vector3 position)
    {
        brick.Transform.Position = position;
        brick.OverridePointerUp();
        play.Wait(1);
    }

    /// <summary>Drags a brick to a position without releasing it. Returns the finger.</summary>
    static TestFinger DragBrick(PlaySession play, BuildItKiroBrick brick, Vector3 position)
    {
        var grip = TestScene.GetPixel(brick.meshRenderer.Bounds.Centre);
        var movement = TestScene.GetPixel(position) - TestScene.GetPixel(brick.Transform.Position);
        return play.Touch(grip).MoveTo(grip + movement);
    }

    /// <summary>Moves the hook of the crane to a brick until it picks up the brick. Returns the finger.</summary>
    static TestFinger PickUpWithCrane(PlaySession play, BuildItController controller, BuildItKiroBrick brick)
    {
        var crane = controller.buildItCrane;
        var finger = play.Touch("Cabin").MoveTo(Screen.Size * new Vector2(.5f, .8f), seconds: .2f).MoveTo(brick.hookPoint.Position);
        for (int i = 0; i < 60 && !crane.IsHoldingBrick; i++) play.Wait(.1f);
        Assert.True(crane.IsHoldingBrick,
            $"The hook stays at {crane.hookBase.Position:F1}, the brick is at {brick.hookPoint.Position:F1}.");
        return finger;
    }
}
