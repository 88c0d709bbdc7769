namespace Mobbi.UnderTheSea.Tests;

public sealed class RuleTests
{
    [Fact]
    public void Every_cave_is_a_closed_loop_with_ten_coins_a_sub_cave_and_a_wreck()
    {
        for (int i = 0; i < 300; i++)
        {
            var loop = CaveLayout.Generate();
            Assert.Equal([default, Cell.Left, Cell.Right, default], (Cell[])[loop.Cells[0], loop.Cells[1], loop.Cells[^2], loop.Cells[^1]]);
            Assert.Equal(loop.Cells.Count - 1, loop.Cells.Distinct().Count());
            Assert.Equal([CaveLayout.BottomRow, CaveLayout.BottomRow],
                (int[])[loop.Cells[loop.TreasureIndex].Y, loop.Cells[loop.WreckIndex].Y]);
            // The wreck takes the place of one coin, and the sub-cave adds one.
            Assert.Equal(10, Enumerable.Range(1, loop.Cells.Count - 2).Count(index => !loop.GetOpenings(index).HasFlag(Openings.Down)));
        }
    }

    [Fact]
    public void Every_pattern_round_offers_all_the_flowers_that_its_row_lacks()
    {
        for (int index = 0; index < 200; index++)
        {
            var round = PatternRound.Create(index);
            List<int> options = [.. round.Options];
            var missingColours = round.CompletePattern.Where((_, i) => !round.OccupiedSlots[i]);
            Assert.All(missingColours, colour => Assert.True(options.Remove(colour)));
        }
    }
}
