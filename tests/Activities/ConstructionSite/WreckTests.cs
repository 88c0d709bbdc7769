namespace Mobbi.ConstructionSite.Tests;

public sealed class WreckTests
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void Towers_outlast_waiting_but_not_a_full_swing(int seed)
    {
        var (play, site) = Site.Open<KeepOnWreckingActivityController>("Wreck", seed);
        var tower = site.wreckTower;
        for (int i = 0; i < 4; i++)
        {
            play.RunUntil(() => tower.IsStanding, 90);
            var plan = tower.CurrentStructure!;
            play.Run(i == 1 ? 60 : 12);
            Assert.True(plan.IsStanding, $"Tower {i} has fallen by itself: {string.Join(' ', plan.TowerBrickIDs)}.");

            int finger = play.Press("Wrecking ball");
            play.Move(finger, Screen.Size * new Vector2(.8f, .45f)).Run(.8f).Release(finger);
            play.RunUntil(() => plan.IsWrecked, 8);
        }
    }

    [Theory, InlineData(4), InlineData(7), InlineData(12), InlineData(14)]
    public void The_first_tower_stands_asleep_and_outlasts_a_tap(int brick)
    {
        var (play, site) = Site.Open<KeepOnWreckingActivityController>("Wreck");
        play.RunUntil(() => site.wreckTower.IsStanding, 90).Run(10);
        var plan = site.wreckTower.CurrentStructure!;
        Assert.All(plan.TowerBricks.Skip(1), static each => Assert.True(each.rigidBody.IsAsleep));

        play.Release(play.Press(Site.PixelOf(plan.TowerBricks[brick].look.Bounds.Centre))).Run(.1f);
        Assert.Contains(plan.TowerBricks.Skip(1), static each => !each.rigidBody.IsAsleep);
        play.Run(5);
        Assert.True(plan.IsStanding);
    }

    [Fact]
    public void The_crowd_admires_a_full_swing_and_gasps_at_the_hit()
    {
        var (play, site) = Site.Open<KeepOnWreckingActivityController>("Wreck");
        int finger = play.RunUntil(() => site.wreckTower.IsStanding, 90).Run(3).Press("Wrecking ball");
        play.Move(finger, Screen.Size * new Vector2(.8f, .45f)).Run(.8f).Release(finger);
        play.RunUntil(() => site.crowdSfxSource.Clip?.Name.Contains("ohh") == true, 2);
        play.RunUntil(() => site.crowdSfxSource.Clip?.Name.Contains("shocked") == true, 2);
    }

    [Fact]
    public void Random_towers_are_full_rows_under_one_cap()
    {
        var tower = Site.Open<KeepOnWreckingActivityController>("Wreck").Controller.wreckTower;
        for (int i = 0; i < 200; i++)
        {
            var plan = tower.GenerateRandomTowerStructure();
            var bricks = plan.TowerBrickIDs.Select((id, at) => (Kind: tower.towerBrickPrefabs[id], plan.UnitPositions[at].Y)).ToList();
            Assert.Equal(bricks.Count - 1, bricks.FindIndex(static brick => brick.Kind.isCap));
            Assert.Equal(bricks.Count - 1, plan.IndexesOfPlatforms[^1]);
            float reached = 0;
            foreach (var row in bricks.GroupBy(static brick => brick.Y))
            {
                Assert.Equal(reached, row.Key);
                Assert.True(row.Sum(static brick => brick.Kind.unitSize.X) >= tower.maxUnitWidth);
                reached += Assert.Single(row.Select(static brick => brick.Kind.unitSize.Y).Distinct());
            }
        }
    }

    [Fact]
    public void A_segment_whose_builder_lets_go_is_brought_by_another()
    {
        var (play, site) = Site.Open<KeepOnWreckingActivityController>("Wreck");
        play.Run(1.5f);
        foreach (var builder in site.keepOnWreckers) builder.LetGo();
        play.RunUntil(() => site.wreckTower.IsStanding, 60);
    }

    [Fact]
    public void The_gull_flies_off_when_its_brick_is_taken_away()
    {
        var (play, gull) = Site.Open<Seagull>("Wreck");
        play.RunUntil(() => gull.Perch is not null).Run(3);
        var tower = KeepOnWreckingActivityController.Instance.wreckTower;
        tower.CurrentStructure!.TowerBricks.Remove(gull.Perch!);
        gull.Perch!.Clear();
        play.Run(.1f);
        Assert.Null(gull.Perch);
    }
}
