namespace Mobbi.WinterHoliday.Tests;

public sealed class SnowTests
{
    public SnowTests() => WinterHolidaySet.Register();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Skaters_stay_on_the_lake_and_those_whom_nobody_taps_stop_and_wave(int seed)
    {
        var play = Play.Open(PlaySet.WayTo("WinterHoliday/Ice"), seed).Run(1);
        var (skaters, lake) = (SkateController.Instance.Skaters, SkateController.Instance.FrozenLake);
        var waved = new HashSet<Skater>();
        for (int i = 0; i < 300; i++)
        {
            play.Run(.2f);
            waved.UnionWith(skaters.Where(static one => one.IsWaving()));
            Assert.All(skaters, one => Assert.InRange(lake.DistanceTo(one.Transform.Position), 0, lake.OuterRadius + 1.5f));
            Assert.All(skaters, static one => Assert.Equal(0, one.Transform.Position.Y));
        }
        Assert.Equal(skaters.Length, waved.Count);
    }

    [Fact]
    public void The_first_ball_is_put_down_also_by_a_child_who_was_left_in_the_middle()
    {
        var play = Play.Open(PlaySet.WayTo("WinterHoliday/Snowman")).Run(1);
        var (building, kid) = (Scenes.First<BrickBuilding>()!, SnowmanBuildingSceneController.Instance.snowbuildingKid);
        play.RunUntil(() => kid.IsIntroducing).Run(2);
        kid.TransitionAway();
        Assert.False(building.InvitationToPlayComplete);
        play.Run(1);
        kid.TransitionComplete();
        play.RunUntil(() => building.InvitationToPlayComplete);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
    }

    [Fact]
    public void After_three_snowballs_a_child_runs_away_and_comes_back()
    {
        var play = Play.Open(PlaySet.WayTo("WinterHoliday/Snowman")).Run(1);
        var kid = SnowmanBuildingSceneController.Instance.snowbuildingKid;
        var other = kid.secondaryKid;
        play.RunUntil(() => Scenes.First<BrickBuilding>()!.InvitationToPlayComplete);
        for (int i = 0; i < 4; i++)
        {
            Assert.False(other.IsBusy);
            other.Hit(kid);
            play.Run(1);
        }
        play.RunUntil(() => !other.IsVisible).RunUntil(() => other.IsVisible && !other.IsBusy);
    }
}
