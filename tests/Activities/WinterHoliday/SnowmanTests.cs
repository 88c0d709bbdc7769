namespace Mobbi.WinterHoliday.Tests;

public sealed class SnowmanTests
{
    public SnowmanTests() => WinterHolidaySet.Register();

    static BrickBuilding Building => Scenes.FindFirst<BrickBuilding>()!;

    /// <summary>Kid who demonstrates how to build a snowman.</summary>
    static SnowbuildingKid IntroKid => SnowmanBuildingSceneController.Instance.snowbuildingKid;

    static PlaySession OpenSnowman() => PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Snowman")).Wait(1);

    [Fact]
    public void The_first_ball_is_put_down_on_the_next_visit_if_the_player_left_during_the_demonstration()
    {
        var play = OpenSnowman().WaitUntil(() => IntroKid.IsIntroducing).Wait(2);

        IntroKid.TransitionAway();
        Assert.False(Building.InvitationToPlayComplete);

        play.Wait(1);
        IntroKid.TransitionComplete();
        play.WaitUntil(() => Building.InvitationToPlayComplete);
        Assert.Equal(2, Building.AnchoredKiroBricks.Count);
        Assert.Equal(2, Scenes.FindAll<KiroBrick>().Count);
    }

    [Fact]
    public void The_kid_returns_to_its_place_even_if_the_player_left_during_the_demonstration()
    {
        var play = OpenSnowman().WaitUntil(() => IntroKid.IsIntroducing);
        var home = IntroKid.Transform.Position;
        play.Wait(4);

        IntroKid.TransitionAway();
        play.Wait(1);
        IntroKid.TransitionComplete();
        play.WaitUntil(() => Building.InvitationToPlayComplete).WaitUntil(() => !IntroKid.IsBusy);

        Assert.InRange(Vector3.Distance(home, IntroKid.Transform.Position), 0, .3f);
    }

    [Fact]
    public void The_first_ball_is_put_on_top_of_a_ball_that_the_player_has_built_meanwhile()
    {
        var play = OpenSnowman();

        play.Drag("Large ball menu item", new Vector3(0, 1, 0), holdSeconds: .3f);
        play.WaitUntil(() => Building.InvitationToPlayComplete).Wait(1);

        Assert.Equal(3, Building.AnchoredKiroBricks.Count);
        float lowerBallY = Building.AnchoredKiroBricks[1].Transform.Position.Y;
        float upperBallY = Building.AnchoredKiroBricks[2].Transform.Position.Y;
        Assert.True(upperBallY > lowerBallY + 1);
    }

    [Fact]
    public void The_vacuum_brings_a_kid_down_from_the_snowman_even_after_a_visit_to_the_neighbouring_scene()
    {
        var play = OpenSnowman().WaitUntil(() => Building.InvitationToPlayComplete).Wait(6);
        var kid = IntroKid;
        play.Drag(kid.Name, new Vector3(0, 3.6f, 0), holdSeconds: .3f).Wait(3);
        Assert.NotNull(kid.SnapPeg);

        play.Tap("Left arrow").Wait(9).Tap("Right arrow").Wait(3).Tap("Vacuum").Wait(3);

        Assert.Null(kid.SnapPeg);
        Assert.Equal(0, kid.Transform.Position.Y);
    }

    [Fact]
    public void A_kid_that_is_hit_by_several_snowballs_runs_away_and_comes_back()
    {
        var play = OpenSnowman().WaitUntil(() => Building.InvitationToPlayComplete);
        var thrower = IntroKid;
        var target = thrower.secondaryKid;

        for (int hit = 0; hit < 4; hit++)
        {
            Assert.False(target.IsBusy);
            target.HandleHit(thrower);
            play.Wait(1);
        }

        play.WaitUntil(() => !target.IsVisible).WaitUntil(() => target.IsVisible && !target.IsBusy);
    }
}
