namespace Mobbi.WinterHoliday.Tests;

public sealed class SnowTests
{
    public SnowTests() => WinterHolidaySet.Register();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Skaters_stay_on_the_lake_and_stop_and_wave_if_they_are_not_tapped(int seed)
    {
        var play = PlaySession.Open(PlaySet.GetEntryScene("WinterHoliday/Ice"), seed).Wait(1);
        var skaters = SkateController.Instance.skaters;
        var lake = SkateController.Instance.frozenLake;
        HashSet<Skater> waved = [];
        for (int i = 0; i < 300; i++)
        {
            play.Wait(.2f);
            waved.UnionWith(skaters.Where(static skater => skater.IsWaving()));
            Assert.All(skaters, skater => Assert.InRange(lake.GetDistanceTo(skater.Transform.Position), 0, lake.outerRadius + 1.5f));
            Assert.All(skaters, static skater => Assert.Equal(0, skater.Transform.Position.Y));
        }
        Assert.Equal(skaters.Length, waved.Count);
    }

    [Fact]
    public void The_first_ball_is_put_down_on_the_next_visit_if_the_player_left_during_the_demonstration()
    {
        var play = PlaySession.Open(PlaySet.GetEntryScene("WinterHoliday/Snowman")).Wait(1);
        var building = Scenes.FindFirst<BrickBuilding>()!;
        var kid = SnowmanBuildingSceneController.Instance.snowbuildingKid;
        play.WaitUntil(() => kid.IsIntroducing).Wait(2);
        kid.TransitionAway();
        Assert.False(building.InvitationToPlayComplete);
        play.Wait(1);
        kid.TransitionComplete();
        play.WaitUntil(() => building.InvitationToPlayComplete);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
    }

    [Fact]
    public void The_first_ball_is_put_on_top_of_a_ball_that_the_player_has_built_meanwhile()
    {
        var play = PlaySession.Open(PlaySet.GetEntryScene("WinterHoliday/Snowman")).Wait(1);
        var building = Scenes.FindFirst<BrickBuilding>()!;
        play.Drag("Large ball in the menu", new Vector3(0, 1, 0), holdFor: .3f).WaitUntil(() => building.InvitationToPlayComplete).Wait(1);
        Assert.Equal(3, building.AnchoredKiroBricks.Count);
        Assert.True(building.AnchoredKiroBricks[2].Transform.Position.Y > building.AnchoredKiroBricks[1].Transform.Position.Y + 1);
    }

    [Fact]
    public void The_vacuum_brings_a_kid_down_from_the_snowman_even_after_a_visit_to_the_neighbouring_scene()
    {
        var play = PlaySession.Open(PlaySet.GetEntryScene("WinterHoliday/Snowman")).Wait(1);
        var building = Scenes.FindFirst<BrickBuilding>()!;
        var kid = SnowmanBuildingSceneController.Instance.snowbuildingKid;
        play.WaitUntil(() => building.InvitationToPlayComplete).Wait(6);
        play.Drag(kid.Name, new Vector3(0, 3.6f, 0), holdFor: .3f).Wait(3);
        Assert.NotNull(kid.SnapPeg);
        play.Tap("Left arrow").Wait(9).Tap("Right arrow").Wait(3).Tap("Vacuum").Wait(3);
        Assert.Null(kid.SnapPeg);
        Assert.Equal(0, kid.Transform.Position.Y);
    }

    [Fact]
    public void A_kid_that_is_hit_by_several_snowballs_runs_away_and_comes_back()
    {
        var play = PlaySession.Open(PlaySet.GetEntryScene("WinterHoliday/Snowman")).Wait(1);
        var kid = SnowmanBuildingSceneController.Instance.snowbuildingKid;
        var other = kid.secondaryKid;
        play.WaitUntil(() => Scenes.FindFirst<BrickBuilding>()!.InvitationToPlayComplete);
        for (int i = 0; i < 4; i++)
        {
            Assert.False(other.IsBusy);
            other.HandleHit(kid);
            play.Wait(1);
        }
        play.WaitUntil(() => !other.IsVisible).WaitUntil(() => other.IsVisible && !other.IsBusy);
    }
}
