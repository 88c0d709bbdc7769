namespace Toybox.Framework.Tests;

public sealed class RewardRevealTests : RewardTestBase
{
    [Fact]
    public void Reveals_and_taps_in_quick_succession_count_only_once()
    {
        var stars = AddStars(3);
        stars.RevealCollectableObject();
        stars.RevealCollectableObject();
        stars.ObjectTapTrigger();
        stars.ObjectTapTrigger();
        Assert.Equal("appear, tapped", TakeEvents());

        play.Wait(.4f);
        stars.ObjectTapTrigger();
        Assert.Equal("tapped", TakeEvents());
    }

    [Fact]
    public void Reward_without_a_row_only_appears()
    {
        var stars = AddStars(0);
        stars.RevealCollectableObject();
        play.Wait(3.6f);
        Assert.Equal("appear", TakeEvents());

        play.Wait(.2f);
        Assert.Equal("complete", TakeEvents());
        Assert.False(stars.collectables.CollectableObjectContainer.Object.IsActive);
    }

    [Fact]
    public void Every_reward_ends_exactly_once()
    {
        var stars = AddStars(2);
        int endedRewards = 0;
        stars.OnRewardEnded += () => endedRewards++;

        Collect(stars, 2);
        Assert.Equal(1, endedRewards);

        play.Wait(12);
        Assert.Equal(2, endedRewards);

        stars.RevealCollectableObject();
        sceneCheck.IsActiveScene = false;
        stars.HandleTransitionAway();
        stars.HandleTransitionAway();
        Assert.Equal(3, endedRewards);
    }
}
