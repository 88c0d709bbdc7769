namespace Mobbi.ConstructionSite.Tests;

public sealed class TowerStabilityTests
{
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 8)];

    // Drags of the wrecking ball: the target position as a fraction of the screen size, and the hold time in seconds. The last four are
    // quick, low or high swings.
    static readonly (float X, float Y, float Seconds)[] pulls = [(.8f, .45f, .8f), (.97f, .5f, .8f), (.85f, .8f, .5f), (.85f, .3f, 1.5f),
        (.75f, .7f, .1f), (.8f, .85f, .15f), (.72f, .8f, .6f), (.85f, .2f, .2f)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_tower_survives_an_idle_minute_and_a_bouncing_ball(int seed)
    {
        var (play, plan) = BuildTower(seed);
        int joints = CountJoints(plan);

        play.Wait(60).Tap("Wrecking ball").Wait(5);

        Assert.True(plan.IsStanding, $"It has fallen by itself: {string.Join(' ', plan.TowerBrickIDs)}.");
        Assert.Equal(joints, CountJoints(plan));
        Assert.All(plan.TowerBricks.Skip(1), static brick => Assert.True(brick.rigidBody.IsAsleep));
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_full_swing_of_the_ball_wrecks_any_tower(int seed)
    {
        var (play, plan) = BuildTower(seed);

        SwingBall(play.Wait(5), pulls[seed % pulls.Length]);

        Assert.True(plan.IsWrecked, $"It still stands: {string.Join(' ', plan.TowerBrickIDs)}.");
    }

    // Builds the first tower of the game for the first seed, and a random tower for any other seed.
    static (PlaySession Play, WreckTower.Structure Plan) BuildTower(int seed)
    {
        var (play, controller) = TestScene.Open<KeepOnWreckingActivityController>("Wreck", seed);
        var plan = seed == 1 ? FirstTower.GetBoxArtTowerStructure() : controller.wreckTower.GenerateRandomTowerStructure();
        return (play, TestTower.Build(play, controller, plan));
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

    static int CountJoints(WreckTower.Structure plan) =>
        plan.TowerBricks.Sum(static brick => brick.Object.GetAll<FixedJoint>().Count(static joint => joint.IsEnabled));

    static void SwingBall(PlaySession play, (float X, float Y, float Seconds) pull) =>
        play.Touch("Wrecking ball").MoveTo(Screen.Size * new Vector2(pull.X, pull.Y)).Wait(pull.Seconds).Lift().Wait(8);
}
