namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for bricks that only occur in some puzzle books: cake layers, candles and number bricks.</summary>
public sealed class SpecialBrickTests : BookTest
{
    [Fact]
    public void The_layers_of_a_cake_can_be_added_in_any_order()
    {
        OpenModel("Puzzle_Cakes", 2);
        TapNextBrick();
        foreach (var layer in CurrentBlueprint.buildComponenets.OfType<MultiSolutionFreeBuildKiroBrick>().Reverse())
            play.Tap(layer.Name).Wait(1);
        Assert.Equal(4, CurrentBlueprint.CorrectBricks.Count);
    }

    [Fact]
    public void Candles_only_fit_on_the_top_of_the_cake()
    {
        OpenModel("Puzzle_Cakes", 4);
        var candle = CurrentBlueprint.buildComponenets[^1];
        Assert.Null(candle.GetSnappingPegAndHolePair(CurrentBlueprint.BrickPositions[0].Transform.Position));
        while (FindNextBrick().Brick is not FreeBuildAlternateSnapHoleBrick) TapNextBrick();
        Assert.NotNull(candle.GetSnappingPegAndHolePair(CurrentBlueprint.BrickPositions[^1].Transform.Position));
    }

    [Fact]
    public void Bricks_of_the_number_puzzles_are_numbered_in_building_order()
    {
        OpenModel("Puzzle_Numbers", 0);
        Assert.All(Game.buildBlueprints, static model =>
        {
            var numbers = model.buildComponenets.Select(static brick => brick.Get<FreeBuildBlockWithNumber>()!.number);
            Assert.Equal(Enumerable.Range(1, model.buildComponenets.Length), numbers);
        });

        var brick = FindNextBrick().Brick;
        play.Tap(brick.Name);
        Assert.True(brick.Get<SoundSource>()!.IsPlaying);
    }
}
