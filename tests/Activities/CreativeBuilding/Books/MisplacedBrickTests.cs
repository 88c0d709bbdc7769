using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Tests for misplaced bricks, which come off the model on their own.</summary>
public sealed class MisplacedBrickTests : BookTest
{
    [Fact]
    public void A_misplaced_brick_in_the_way_of_the_next_brick_comes_down_by_itself()
    {
        TakeModelApart();
        var belly = CurrentBlueprint.buildComponenets[0];
        var head = CurrentBlueprint.buildComponenets.First(static brick => brick.Name.Contains("head"));
        PlaceBrick(head, CurrentBlueprint.BrickPositions[0].Transform.Position);

        belly.Click();
        play.Wait(2);
        Assert.False(belly.IsLocked);

        play.WaitUntil(() => !BrickBuilding.Instance.AnchoredKiroBricks.Contains(head), timeout: 60).Wait(2);
        TapNextBrick();
        Assert.True(belly.IsLocked);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_brick_one_peg_off_comes_down_together_with_the_bricks_on_top_of_it_only(int wrongIndex)
    {
        // Brick 2 is the duck's tail. Brick 3 is its head, which carries the hat.
        const int tailIndex = 2;
        float offset = wrongIndex == tailIndex ? Grid.PegSpacing : -Grid.PegSpacing;
        TakeModelApart();
        var bricks = CurrentBlueprint.buildComponenets;
        for (int i = 0; i < bricks.Length; i++)
            PlaceBrick(bricks[i], CurrentBlueprint.BrickPositions[i].Transform.Position.Add(x: i == wrongIndex ? offset : 0));
        Assert.False(Game.BuildComplete);

        play.Wait(5);

        var remainingBricks = bricks.Where((_, i) => wrongIndex == tailIndex ? i != tailIndex : i < wrongIndex);
        Assert.Equal(remainingBricks, bricks.Where(static brick => brick.IsLocked));
        Assert.Contains(bricks[wrongIndex], BrickBuilding.Instance.LooseBricks);
        play.Wait(2);
        BuildModel();
    }
}
