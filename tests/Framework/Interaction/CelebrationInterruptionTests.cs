namespace Toybox.Framework.Tests;

public sealed class CelebrationInterruptionTests : RewardTestBase
{
    [Theory]
    [InlineData(1)]
    [InlineData(3.7f)]
    public void Reward_on_its_way_is_collected_at_once_when_the_player_leaves(float seconds)
    {
        var stars = AddStars(2);
        stars.RevealCollectableObject();
        play.Wait(seconds);
        events.Clear();
        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
        Assert.Equal("collected", TakeEvents());

        play.Wait(5);
        Assert.Equal(1, CountCollected(stars));
        Assert.False(stars.collectables.CollectableObjectCanvas.IsActive);

        // Rewards that are earned in an inactive scene count, too.
        stars.RevealCollectableObject();
        Assert.Equal("dance", TakeEvents());

        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
        play.WaitUntil(() => events.Contains("complete"), timeout: 15);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(4.3f)]
    [InlineData(6)]
    [InlineData(11)]
    public void Celebration_is_completed_exactly_once_when_the_player_leaves(float secondsUntilExit)
    {
        var stars = AddStars(2);
        Collect(stars, 1);
        stars.RevealCollectableObject();
        play.Wait(secondsUntilExit);

        stars.HandleTransitionAway();
        sceneCheck.IsActiveScene = false;
        play.Wait(.5f);
        Assert.Equal(1, events.Count(name => name == "complete"));
        Assert.Equal(0, CountCollected(stars));
        Assert.False(stars.IsCelebrating);

        events.Clear();
        sceneCheck.IsActiveScene = true;
        stars.HandleTransitionIn();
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
        play.Wait(3.5f);
        stars.ResetCollectables();
        events.Clear();
        play.Wait(5);

        Assert.Equal("", TakeEvents());
        Assert.Equal(0, CountCollected(stars));
    }
}
