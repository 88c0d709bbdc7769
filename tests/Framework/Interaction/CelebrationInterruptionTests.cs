using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CelebrationInterruptionTests : RewardTestBase
{
    [Theory]
    [InlineData(AppearingSeconds)]
    [InlineData(FlyingSeconds)]
    public void Reward_on_its_way_is_collected_at_once_when_the_player_leaves(float secondsUntilExit)
    {
        var stars = AddStars(2);
        stars.RevealCollectableObject();
        play.Wait(secondsUntilExit);
        events.Clear();

        LeaveScene(stars);
        Assert.Equal("collected", TakeEvents());

        play.Wait(5);
        Assert.Equal(1, CountCollected(stars));
        Assert.False(stars.collectables.CollectableObjectCanvas.IsActive);
    }

    [Theory]
    [InlineData(AppearingSeconds)]
    [InlineData(FlyingSeconds)]
    public void Reward_that_is_earned_in_an_inactive_scene_counts(float secondsUntilExit)
    {
        var stars = AddStars(2);
        stars.RevealCollectableObject();
        play.Wait(secondsUntilExit);
        LeaveScene(stars);
        play.Wait(5);
        events.Clear();

        stars.RevealCollectableObject();
        Assert.Equal("dance", TakeEvents());

        ReturnToScene(stars);
        play.WaitUntil(() => events.Contains("complete"), timeout: 15);
    }

    [Theory]
    [InlineData(LandingSeconds)]
    [InlineData(LandedSeconds)]
    [InlineData(DancingSeconds)]
    [InlineData(VanishingSeconds)]
    public void Celebration_is_completed_exactly_once_when_the_player_leaves(float secondsUntilExit)
    {
        var stars = CelebrateAndLeave(secondsUntilExit);

        Assert.Single(events, "complete");
        Assert.Equal(0, CountCollected(stars));
        Assert.False(stars.IsCelebrating);
    }

    [Theory]
    [InlineData(LandingSeconds)]
    [InlineData(LandedSeconds)]
    [InlineData(DancingSeconds)]
    [InlineData(VanishingSeconds)]
    public void Completed_celebration_does_not_continue_when_the_player_returns(float secondsUntilExit)
    {
        var stars = CelebrateAndLeave(secondsUntilExit);
        events.Clear();

        ReturnToScene(stars);
        play.Wait(10);
        Assert.Equal("", TakeEvents());

        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    [Fact]
    public void Row_stays_empty_after_a_reset_although_a_reward_was_on_its_way()
    {
        var stars = AddStars(3);
        Collect(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(FlyingSeconds);

        stars.ResetCollectables();
        events.Clear();
        play.Wait(5);

        Assert.Equal("", TakeEvents());
        Assert.Equal(0, CountCollected(stars));
    }

    // Collects two stars, and leaves the scene a number of seconds after the second star has appeared.
    CollectableObject CelebrateAndLeave(float secondsUntilExit)
    {
        var stars = AddStars(2);
        Collect(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(secondsUntilExit);
        LeaveScene(stars);
        play.Wait(.5f);
        return stars;
    }
}
