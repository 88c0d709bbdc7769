using Toybox.Toys;

namespace Mobbi.ConstructionSite.Tests;

public sealed class WreckCrewTests
{
    [Fact]
    public void The_crowd_admires_a_full_swing_and_gasps_at_the_impact()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(3);
        play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(.8f, .45f)).Wait(.8f).Lift();
        play.WaitUntil(() => controller.crowdSfxSource.Clip?.Name.Contains("ohh") == true, timeout: 2);
        play.WaitUntil(() => controller.crowdSfxSource.Clip?.Name.Contains("shocked") == true, timeout: 2);
    }

    [Fact]
    public void Tower_segments_dropped_by_their_builders_are_still_brought_to_the_tower()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.Wait(1.5f);
        foreach (var builder in controller.keepOnWreckers) builder.LetGo();
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 60);
    }

    [Fact]
    public void Builders_never_walk_to_the_same_spot_to_watch()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.WaitUntil(() =>
        {
            var spots = controller.keepOnWreckers.Where(static builder => !builder.isBusy && builder.Walker.HasPath)
                .Select(static builder => builder.Walker.Destination).ToList();
            Assert.Equal(spots.Count, spots.Distinct().Count());
            return controller.wreckTower.IsStanding;
        }, timeout: 90);
    }

    [Fact]
    public void Spectators_stand_apart()
    {
        var (_, controller) = WaitForSpectators();

        AssertApart(controller.keepOnWreckers, minDistance: 1.2f);
    }

    [Fact]
    public void Spectators_stand_between_the_edge_of_the_screen_and_the_tower()
    {
        const float EdgeMargin = 60;
        const float TowerMargin = 110;
        var (_, controller) = WaitForSpectators();
        float towerX = TestScene.GetPixel(controller.wreckTower.Transform.Position).X;

        Assert.All(controller.keepOnWreckers, builder =>
            Assert.InRange(TestScene.GetPixel(builder.Transform.Position).X, EdgeMargin, towerX - TowerMargin));
    }

    [Fact]
    public void Spectators_make_room_for_a_builder_who_is_dropped_among_them()
    {
        var (play, controller) = WaitForSpectators();
        var dropPoint = Screen.Size * new Vector2(.22f, .2f);

        foreach (var builder in controller.keepOnWreckers)
            play.Touch(builder.Transform.Position.Add(y: .8f)).MoveTo(dropPoint, seconds: 1).Wait(.2f).Lift().Wait(2);

        AssertApart(controller.keepOnWreckers, minDistance: .7f);
    }

    /// <summary>Opens the scene, and waits until the tower is complete and all builders are watching the crane.</summary>
    static (PlaySession Play, KeepOnWreckingActivityController Controller) WaitForSpectators()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(8);
        return (play, controller);
    }

    static void AssertApart(KeepOnWrecker[] crew, float minDistance)
    {
        foreach (var builder in crew)
            foreach (var other in crew.Where(other => other != builder))
            {
                float distance = Vector3.Distance(builder.Transform.Position, other.Transform.Position);
                Assert.True(distance > minDistance, $"{builder.Transform.Position} is in {other.Transform.Position}.");
            }
    }

    [Fact]
    public void The_worker_with_the_jackhammer_walks_around_the_crane_to_a_brick_behind_it()
    {
        var (play, controller) = WaitForSpectators();
        var crane = controller.wreckingCrane.Transform.Position;
        var brick = controller.wreckTower.CurrentStructure!.TowerBricks[^1];
        brick.rigidBody.IsDynamic = false;
        brick.Transform.Position = crane.Add(z: 1.4f);
        controller.WreckedBricksList.Add(brick);
        var worker = controller.hammerGuy;
        worker.Walker.TeleportTo(crane.Add(z: -1.5f));

        worker.SmashClosestDebris(crane);

        play.WaitUntil(() =>
        {
            Assert.False(worker.IsNear(crane, .8f));
            return !brick.IsAlive;
        });
    }

    [Fact]
    public void Tapping_the_ship_reaches_the_ship_and_not_the_crew_in_front_of_it()
    {
        var (play, _) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.Wait(10);
        var ship = Scenes.FindAll<DistantBGElement>().Single(static element => element.Name == "Ship");
        int tapCount = 0;
        ship.Require<TapResponse>().Tapped += () => tapCount++;

        play.Tap(ship.Transform.Position.Add(y: 1.8f));
        Assert.Equal(1, tapCount);
    }
}
