namespace Mobbi.UnderTheSea.Tests;

public sealed class RuleTests
{
    [Fact]
    public void Every_cave_is_a_closed_loop_with_ten_coins_a_sub_cave_and_a_wreck()
    {
        for (int i = 0; i < 300; i++)
        {
            var loop = CaveLoop.Generate();
            Assert.Equal([default, Cell.Left, Cell.Right, default], (Cell[])[loop.Verts[0], loop.Verts[1], loop.Verts[^2], loop.Verts[^1]]);
            Assert.Equal(loop.Verts.Count - 1, loop.Verts.Distinct().Count());
            Assert.Equal([CaveLoop.BottomRow, CaveLoop.BottomRow], (int[])[loop.Verts[loop.Treasure].Y, loop.Verts[loop.Wreck].Y]);
            // The wreck takes one coin, and the sub-cave brings one.
            Assert.Equal(10, Enumerable.Range(1, loop.Verts.Count - 2).Count(at => !loop.OpeningsAt(at).HasFlag(Openings.Down)));
        }
    }

    [Fact]
    public void Every_pattern_round_offers_all_the_flowers_that_its_row_lacks()
    {
        for (int index = 0; index < 200; index++)
        {
            var round = PatternRound.Numbered(index);
            List<int> left = [.. round.Options];
            Assert.All(round.CompletePattern.Where((_, i) => !round.OccupiedSlots[i]), colour => Assert.True(left.Remove(colour)));
        }
    }
}
