namespace Mobbi.ConstructionSite.Tests;

public sealed class SeagullTests
{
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
    public void The_seagull_is_on_the_screen_while_the_tower_is_built()
    {
        var (play, gull) = TestScene.Open<Seagull>("Wreck");

        play.Wait(5);

        AssertOnScreen(gull.Transform.Position);
    }

    [Fact]
    public void The_top_of_every_tower_is_on_the_screen_with_room_for_the_seagull()
    {
        var tower = TestScene.Open<KeepOnWreckingActivityController>("Wreck").Component.wreckTower;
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
        var cap = TestTower.Build(play, controller, FirstTower.GetBoxArtTowerStructure()).TowerBricks[^1];
        var gull = Scenes.FindAll<Seagull>().Single();
        for (float seconds = 0; seconds < 7; seconds += Time.FrameSeconds)
        {
            cap.Transform.LocalEulerAngles = new(0, 0, 10);
            play.Wait(Time.FrameSeconds);
            Assert.Null(gull.Perch);
        }
    }

    static void AssertOnScreen(Vector3 position)
    {
        const float TopMargin = 60;
        Assert.InRange(TestScene.GetPixel(position).Y, 0, Screen.Height - TopMargin);
    }

    // Returns the point on top of the planned tower where the seagull perches.
    static Vector3 GetPerchPosition(WreckTower tower, WreckTower.Structure plan) =>
        tower.Transform.Position + (plan.UnitPositions[^1] + new Vector3(0, 1.5f, 0)) * TowerBrick.Unit;
}
