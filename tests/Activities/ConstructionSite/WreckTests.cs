using Toybox.Toys;

namespace Mobbi.ConstructionSite.Tests;

public sealed class WreckTests
{
    // Positions to which the wrecking ball is dragged, as fractions of the screen size, and the time for which it is held there, in
    // seconds. The last four are quick, low or high swings.
    static readonly (float X, float Y, float Seconds)[] pulls = [(.8f, .45f, .8f), (.97f, .5f, .8f), (.85f, .8f, .5f), (.85f, .3f, 1.5f),
        (.75f, .7f, .1f), (.8f, .85f, .15f), (.72f, .8f, .6f), (.85f, .2f, .2f)];

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6), InlineData(7), InlineData(8)]
    public void A_tower_survives_an_idle_minute_and_a_bouncing_ball_but_not_a_full_swing(int seed)
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck", seed);
        var plan = BuildTower(play, controller, seed == 1
            ? TowerPlans.GetBoxArtTowerStructure() : controller.wreckTower.GenerateRandomTowerStructure());
        int joints = CountJoints(plan);
        play.Wait(60).Tap("Wrecking ball").Wait(5);
        Assert.True(plan.IsStanding, $"It has fallen by itself: {string.Join(' ', plan.TowerBrickIDs)}.");
        Assert.Equal(joints, CountJoints(plan));
        Assert.All(plan.TowerBricks.Skip(1), static brick => Assert.True(brick.rigidBody.IsAsleep));

        SwingBall(play, pulls[seed % pulls.Length]);
        Assert.True(plan.IsWrecked, $"It still stands: {string.Join(' ', plan.TowerBrickIDs)}.");
    }

    [Theory, InlineData(4), InlineData(7), InlineData(12), InlineData(14)]
    public void The_first_tower_is_at_rest_and_survives_a_tap(int brickIndex)
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(10);
        var plan = controller.wreckTower.CurrentStructure!;
        Assert.All(plan.TowerBricks.Skip(1), static brick => Assert.True(brick.rigidBody.IsAsleep));

        play.Touch(plan.TowerBricks[brickIndex].modelRenderer.Bounds.Centre).Lift().Wait(.1f);
        Assert.Contains(plan.TowerBricks.Skip(1), static brick => !brick.rigidBody.IsAsleep);
        play.Wait(5);
        Assert.True(plan.IsStanding);
    }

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

    [Fact]
    public void Random_towers_consist_of_full_rows_under_a_single_cap()
    {
        var tower = TestScene.Open<KeepOnWreckingActivityController>("Wreck").Component.wreckTower;
        for (int i = 0; i < 200; i++)
        {
            var plan = tower.GenerateRandomTowerStructure();
            var bricks = plan.TowerBrickIDs
                .Select((id, index) => (Kind: tower.towerBrickPrefabs[id], plan.UnitPositions[index].Y)).ToList();
            Assert.Equal(bricks.Count - 1, bricks.FindIndex(static brick => brick.Kind.isCap));
            Assert.Equal(bricks.Count - 1, plan.IndexesOfPlatforms[^1]);
            AssertRowsAreFull(bricks, tower.maxUnitWidth);
        }
    }

    [Fact]
    public void Spectators_stand_apart_and_clear_of_the_tower_and_make_room_for_a_dropped_builder()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        var crew = controller.keepOnWreckers;
        play.WaitUntil(() => controller.wreckTower.IsStanding, timeout: 90).Wait(8);
        AssertApart(1.2f);
        Assert.All(crew, builder => Assert.InRange(TestScene.GetPixel(builder.Transform.Position).X, 60,
            TestScene.GetPixel(controller.wreckTower.Transform.Position).X - 110));

        foreach (var builder in crew) CarryBuilder(builder, screenPosition: new(.22f, .2f));
        AssertApart(.7f);

        void CarryBuilder(KeepOnWrecker builder, Vector2 screenPosition)
        {
            play.Touch(builder.Transform.Position.Add(y: .8f)).MoveTo(Screen.Size * screenPosition, seconds: 1)
                .Wait(.2f).Lift().Wait(2);
        }

        void AssertApart(float minDistance)
        {
            foreach (var builder in crew)
                foreach (var other in crew.Where(other => other != builder))
                {
                    float distance = Vector3.Distance(builder.Transform.Position, other.Transform.Position);
                    Assert.True(distance > minDistance, $"{builder.Transform.Position} is in {other.Transform.Position}.");
                }
        }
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
    public void The_seagull_flies_off_when_its_brick_is_removed()
    {
        var (play, gull) = TestScene.Open<Seagull>("Wreck");
        play.WaitUntil(() => gull.Perch is { } brick && Vector3.Distance(gull.Transform.Position, brick.Top) < 1, timeout: 60);
        var tower = KeepOnWreckingActivityController.Instance.wreckTower;
        tower.CurrentStructure!.TowerBricks.Remove(gull.Perch!);
        gull.Perch!.Clear();
        play.Wait(.1f);
        Assert.Null(gull.Perch);
    }

    [Fact]
    public void The_seagull_is_on_the_screen_on_top_of_every_tower_and_during_construction()
    {
        var (play, gull) = TestScene.Open<Seagull>("Wreck");
        var tower = KeepOnWreckingActivityController.Instance.wreckTower;
        play.Wait(5);
        AssertOnScreen(gull.Transform.Position);
        for (int i = 0; i < 200; i++)
        {
            var plan = tower.GenerateRandomTowerStructure();
            AssertOnScreen(GetPerchPosition(tower, plan));
        }
    }

    [Fact]
    public void The_seagull_does_not_land_on_a_tower_with_a_leaning_top()
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck");
        var cap = BuildTower(play, controller, TowerPlans.GetBoxArtTowerStructure()).TowerBricks[^1];
        var gull = Scenes.FindAll<Seagull>().Single();
        for (float seconds = 0; seconds < 7; seconds += Time.FrameSeconds)
        {
            cap.Transform.LocalEulerAngles = new(0, 0, 10);
            play.Wait(Time.FrameSeconds);
            Assert.Null(gull.Perch);
        }
    }

    static void AssertRowsAreFull(List<(TowerBrick Kind, float Y)> bricks, float minWidth)
    {
        float expectedY = 0;
        foreach (var row in bricks.GroupBy(static brick => brick.Y))
        {
            Assert.Equal(expectedY, row.Key);
            Assert.True(row.Sum(static brick => brick.Kind.unitSize.X) >= minWidth);
            expectedY += Assert.Single(row.Select(static brick => brick.Kind.unitSize.Y).Distinct());
        }
    }

    static void AssertOnScreen(Vector3 position)
    {
        const float TopMargin = 60;
        Assert.InRange(TestScene.GetPixel(position).Y, 0, Screen.Height - TopMargin);
    }

    // Returns the point above the planned tower at which the seagull sits.
    static Vector3 GetPerchPosition(WreckTower tower, WreckTower.Structure plan) =>
        tower.Transform.Position + (plan.UnitPositions[^1] + new Vector3(0, 1.5f, 0)) * TowerBrick.Unit;

    /// <summary>Builds a tower for the wrecking ball immediately, without the animation of the builders.</summary>
    static WreckTower.Structure BuildTower(PlaySession play, KeepOnWreckingActivityController controller, WreckTower.Structure plan)
    {
        var tower = controller.wreckTower;
        var crew = controller.keepOnWreckers;
        controller.keepOnWreckers = [];
        foreach (var builder in crew) builder.LetGo();
        play.Wait(.5f);
        tower.CurrentStructure = plan;
        foreach (var segment in tower.CreateSegments())
        {
            segment.Transform.Position = tower.Transform.Position;
            segment.IsActive = true;
            play.Wait(.1f);
            tower.AddSegment(segment);
        }
        play.Wait(1.5f);
        return plan;
    }

    static int CountJoints(WreckTower.Structure plan) =>
        plan.TowerBricks.Sum(static brick => brick.Object.GetAll<FixedJoint>().Count(static joint => joint.IsEnabled));

    static void SwingBall(PlaySession play, (float X, float Y, float Seconds) pull) =>
        play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(pull.X, pull.Y)).Wait(pull.Seconds).Lift().Wait(8);
}
