namespace Mobbi.UnderTheSea.Tests;

public sealed class CaveLayoutTests
{
    [Fact]
    public void Every_cave_is_a_closed_loop_with_ten_coins_a_sub_cave_and_a_wreck()
    {
        for (int i = 0; i < 300; i++)
        {
            var layout = CaveLayout.Generate();
            var cells = layout.Cells;

            Assert.Equal([default, Cell.Left, Cell.Right, default], (Cell[])[cells[0], cells[1], cells[^2], cells[^1]]);
            Assert.Equal(cells.Count - 1, cells.Distinct().Count());
            Assert.Equal(CaveLayout.BottomRow, cells[layout.TreasureIndex].Y);
            Assert.Equal(CaveLayout.BottomRow, cells[layout.WreckIndex].Y);
            // There is a coin on each closed floor of the cave. The shipwreck takes the place of one coin, and the side cave adds one.
            int floorCount = Enumerable.Range(1, cells.Count - 2).Count(index => !layout.GetOpenings(index).HasFlag(Openings.Down));
            Assert.Equal(10, floorCount);
        }
    }
}
