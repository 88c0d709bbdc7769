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
        var (play, site, house) = Deliver(seed, name);
        play.WaitUntil(() => house.FullyExploded).Wait(3);
        var bricks = house.buildComponenets.OfType<BuildItKiroBrick>().ToList();
        Assert.All(bricks, static brick => Assert.Equal(0, brick.Transform.Position.Y, .1f));
        foreach (var spot in house.BrickPositions)
        {
            var wanted = bricks.First(brick => !brick.IsClicked && house.CorrectTapOption(brick));
            // Hides all other bricks, because the hook picks up the first brick that it touches.
            foreach (var brick in bricks.Where(static brick => !brick.IsClicked))
            {
                brick.Interactable = brick == wanted;
                brick.Object.IsActive = brick == wanted;
            }
            int pointerId = Hook(play.Wait(1), site, wanted);
            play.Move(pointerId, Site.PixelOf(spot.Transform.Position.Add(y: wanted.HookOffset + .3f))).Wait(4).Release(pointerId).Wait(2);
            Assert.True(spot.IsLocked,
                $"The crane does not get {wanted.Name} to {spot.Transform.Position:F1}: it is at {wanted.Transform.Position:F1}.");
        }
        Assert.True(house.IsBuildComplete);
    }

    [Fact]
    public void A_brick_released_by_the_crane_during_the_delivery_falls()
    {
        var (play, site, house) = Deliver(1);
        var bricks = house.buildComponenets.OfType<BuildItKiroBrick>();
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        house.FullyExploded = false;
        int pointerId = Hook(play, site, bricks.First());
        var held = site.buildItCrane.KiroBrick!;
        play.Move(pointerId, Screen.Size * new Vector2(.3f, .7f)).Wait(1);
        float height = held.Transform.Position.Y;
        play.Release(pointerId).Wait(.4f);
        Assert.True(held.Transform.Position.Y < height - 1);
    }

    [Fact]
    public void Bricks_dropped_behind_the_picture_return_to_the_row()
    {
        var (play, site, house) = Deliver(1);
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        var picture = site.buildItUIController.houseInspirationImage.Transform.Position;
        for (int lost = 1; lost < 4; lost++)
        {
            foreach (var brick in house.buildComponenets.Take(lost))
                brick.Transform.Position = picture with { Z = house.Transform.Position.Z };
            play.Wait(2);
            // Asserts that the bricks lie side by side, not stacked.
            Assert.All(house.buildComponenets, static brick =>
            {
                Assert.Equal(BuildItController.LooseDepth, brick.Transform.Position.Z, .1f);
                Assert.Equal(0, brick.Transform.Position.Y, .1f);
            });
        }
    }

    [Fact]
    public void Shaking_a_brick_before_or_while_it_reappears_does_not_change_its_final_size()
    {
        var (play, _, house) = Deliver(1);
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        var brick = (BuildItKiroBrick)house.buildComponenets[0];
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
        var (play, site, house) = Deliver(1, "Tower house");
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        var bricks = house.buildComponenets.OfType<BuildItKiroBrick>().ToList();
        for (int i = 0; i < 2; i++)
        {
            house.BrickPositions[i].AcceptableBrick!.Click();
            play.Wait(1);
        }
        BuildItKiroBrick window = bricks.Find(static brick => brick.Name.Contains("Window"))!;
        BuildItKiroBrick roof = bricks.Find(static brick => brick.Name.Contains("roof"))!;
        // Places the roof at the position of the window.
        roof.Transform.Position = house.BrickPositions[2].Transform.Position.Add(y: .1f);
        roof.OverridePointerUp();
        play.Wait(1);
        Assert.Same(roof, ((BuildItBuildBlueprint)house).BlockingBrick);

        foreach (var brick in bricks.Where(brick => !brick.IsClicked && brick != window)) brick.Object.IsActive = false;
        play.Tap(Site.PixelOf(window.meshRenderer.Bounds.Centre)).Wait(.1f);
        Assert.NotEqual(Vector3.One, roof.Transform.LocalScale);
        play.Wait(1).Tap(Site.PixelOf(roof.meshRenderer.Bounds.Centre)).Wait(2);
        Assert.False(roof.IsClicked);
        play.Tap(Site.PixelOf(window.meshRenderer.Bounds.Centre)).Wait(2);
        Assert.True(window.IsCorrectlyPlaced);
    }

    [Fact]
    public void A_house_with_misplaced_bricks_can_be_corrected_by_taps_alone()
    {
        var (play, _, house) = Deliver(1, "Tower house");
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        var bricks = house.buildComponenets.OfType<BuildItKiroBrick>().ToList();
        BuildItKiroBrick window = bricks.Find(static brick => brick.Name.Contains("Window"))!;
        BuildItKiroBrick first = (BuildItKiroBrick)house.BrickPositions[0].AcceptableBrick!;
        // The window stands in the position of the first brick, which stands on top of it.
        var position = house.BrickPositions[0].Transform.Position;
        foreach (var (brick, height) in new[] { (window, .1f), (first, window.HookOffset + .1f) })
        {
            brick.Transform.Position = position.Add(y: height);
            brick.OverridePointerUp();
            play.Wait(1);
            Assert.True(brick is { IsClicked: true, IsLocked: false });
        }
        for (int i = 0; i < 12 && !house.IsBuildComplete; i++)
        {
            var next = ((BuildItBuildBlueprint)house).BlockingBrick
                ?? bricks.First(brick => !brick.IsLocked && house.CorrectTapOption(brick));
            play.Tap(Site.PixelOf(next.meshRenderer.Bounds.Centre)).Wait(2);
        }
        Assert.True(house.IsBuildComplete);
    }

    [Theory]
    [InlineData(-.7f, .3f)]
    [InlineData(.6f, .6f)]
    public void A_roof_dropped_above_the_house_snaps_into_place(float x, float y)
    {
        var (play, _, house) = Deliver(1, "Cottage");
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        for (int i = 0; i < house.BrickPositions.Count - 1; i++)
        {
            house.buildComponenets.First(brick => !brick.IsClicked && house.CorrectTapOption(brick)).Click();
            play.Wait(1);
        }
        var roof = house.buildComponenets.OfType<BuildItKiroBrick>().Single(static brick => !brick.IsClicked);
        var grip = Site.PixelOf(roof.meshRenderer.Bounds.Centre);
        int pointerId = play.Press(grip);
        play.Move(pointerId, grip + Site.PixelOf(house.BrickPositions[^1].Transform.Position.Add(x: x, y: y))
            - Site.PixelOf(roof.Transform.Position))
            .Release(pointerId).Wait(1);
        Assert.True(roof.IsCorrectlyPlaced);
    }

    /// <summary>The brick falls onto free ground, or past a brick that already is at a higher position.</summary>
    [Theory, InlineData("Cottage", 0, 1.4f), InlineData("Cottage", 0, 2), InlineData("Tower house", 2, 1.8f)]
    public void A_brick_dropped_high_above_its_position_snaps_into_place_on_its_way_down(string name, int built, float height)
    {
        var (play, _, house) = Deliver(1, name);
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        foreach (var spot in house.BrickPositions.Take(built))
        {
            spot.AcceptableBrick!.Click();
            play.Wait(1);
        }
        var brick = (BuildItKiroBrick)house.buildComponenets.First(brick => !brick.IsClicked && house.CorrectTapOption(brick));
        var grip = Site.PixelOf(brick.meshRenderer.Bounds.Centre);
        int pointerId = play.Press(grip);
        var above = house.BrickPositions[built].Transform.Position.Add(y: height);
        play.Move(pointerId, grip + Site.PixelOf(above) - Site.PixelOf(brick.Transform.Position)).Wait(.5f).Release(pointerId).Wait(1);
        Assert.True(brick.IsCorrectlyPlaced);
    }

    [Fact]
    public void Leaving_during_the_celebration_starts_only_one_new_house()
    {
        var (play, site, house) = Deliver(1);
        play.WaitUntil(() => house.FullyExploded).Wait(2);
        foreach (var spot in house.BrickPositions)
        {
            spot.AcceptableBrick!.Click();
            play.Wait(1);
        }
        Assert.True(house.IsBuildComplete);
        play.Tap("Right arrow").Wait(1.5f).Tap("Left arrow").WaitUntil(() => site.ActiveBuild is not null);
        var next = site.ActiveBuild;
        play.Wait(8);
        Assert.Same(next, site.ActiveBuild);
    }

    [Fact]
    public void Bricks_invite_the_player_only_after_the_picture_in_front_of_them_is_closed()
    {
        var (play, site, house) = Deliver(1);
        play.WaitUntil(() => house.FullyExploded).Wait(2).Tap("Right arrow").Wait(1.5f).Tap("Left arrow")
            .WaitUntil(() => site.buildItUIController.ReferenceImageMaximized);
        Assert.Throws<PlayException>(() => play.WaitUntil(DoesAnyBrickHop, atMost: 17));
        play.Tap("House picture").WaitUntil(DoesAnyBrickHop, atMost: 9);

        bool DoesAnyBrickHop() => house.buildComponenets.Any(static brick => brick.Transform.Position.Y > .3f);
    }

    static (PlaySession, BuildItController, BuildBlueprint) Deliver(int seed, string? name = null)
    {
        var (play, site) = Site.Open<BuildItController>("Build", seed);
        if (name is not null) site.buildBlueprints = Array.FindAll(site.buildBlueprints, house => house.Name == name);
        play.WaitUntil(() => site.buildItUIController.ReferenceImageMaximized).Tap("House picture");
        return (play, site, site.ActiveBuild!);
    }

    static int Hook(PlaySession play, BuildItController site, BuildItKiroBrick brick)
    {
        int pointerId = play.Press("Cabin");
        play.Move(pointerId, Screen.Size * new Vector2(.5f, .8f), seconds: .2f).Move(pointerId, Site.PixelOf(brick.hookPoint.Position));
        for (int i = 0; i < 60 && !site.buildItCrane.IsHoldingBrick; i++) play.Wait(.1f);
        Assert.True(site.buildItCrane.IsHoldingBrick,
            $"The hook stays at {site.buildItCrane.hookBase.Position:F1}, the brick is at {brick.hookPoint.Position:F1}.");
        return pointerId;
    }
}
