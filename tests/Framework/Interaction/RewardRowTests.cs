namespace Toybox.Framework.Tests;

public sealed class RewardRowTests : RewardTestBase
{
    [Fact]
    public void Row_has_a_slot_for_every_reward()
    {
        var row = AddStars(3).collectables;
        Assert.Equal(new(900, 100), row.CollectionPositionLayoutGroup.Size);
        Assert.Equal(3, row.CollectionPositions.Count(static slot => slot.Object.IsActive));
    }

    [Fact]
    public void Reward_appears_and_flies_to_its_slot()
    {
        var stars = AddStars(3);
        var row = stars.collectables;
        stars.RevealCollectableObject();
        play.Wait(3.1f);
        Assert.Equal("appear", TakeEvents());

        play.Wait(1.1f);
        Assert.Equal("to row", TakeEvents());
        Assert.True(Vector3.Distance(row.CollectionPositions[0].Position, row.CollectableObjectContainer.Position) < .5f);
    }

    [Fact]
    public void Next_reveal_collects_a_reward_that_is_about_to_reach_its_slot()
    {
        var stars = AddStars(3);
        stars.RevealCollectableObject();
        play.Wait(4.2f);
        events.Clear();

        stars.RevealCollectableObject();
        play.Wait(.1f);
        Assert.Equal("collected", TakeEvents());
        Assert.Equal(1, CountCollected(stars));
        Assert.False(stars.collectables.CollectableObjectContainer.Object.IsActive);
    }

    [Fact]
    public void Single_slot_is_filled_without_a_celebration_and_completed_when_the_player_leaves()
    {
        var stars = AddStars(1);
        Collect(stars, 2);
        Assert.Equal("appear, to row, collected", TakeEvents());
        stars.HandleTransitionAway();
        Assert.Equal("complete", TakeEvents());
        Assert.Equal(0, CountCollected(stars));
    }
}
