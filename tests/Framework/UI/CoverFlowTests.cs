using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class CoverFlowTests : CarouselTestBase
{
    MainMenuCoverFlowCell[] GetCells() => [.. view.Transform.Children.Select(child => child.Object.Get<MainMenuCoverFlowCell>()!)];

    // Returns the indices of the carousel's cells from left to right.
    string DescribeCells() => string.Join(' ', GetCells().OrderBy(cell => cell.Transform.Position.X).Select(cell => cell.Index));

    void AssertCellsShowTheirOwnData() =>
        Assert.All(GetCells(), cell => Assert.Equal((MobbiIAPProductID)cell.Index, cell.Data!.model.iapProductId));

    static void Drag(float progress, float height = 360)
    {
        const int Steps = 20;
        var start = new Vector2(Screen.Width / 2f, height);
        Pointers.Press(1, start);
        for (int i = 0; i <= Steps; i++)
        {
            Pointers.Move(1, start - new Vector2(Screen.Width * progress * i / Steps, 0));
            World.Step();
        }
        Pointers.Release(1);
        World.Simulate(1);
    }

    [Theory]
    [InlineData(4 / 3f, .35f, 4)]
    [InlineData(2.16f, .75f, 2.25f)]
    [InlineData(16 / 9f, .5651f, 3.0591f)]
    public void Row_is_adapted_to_the_aspect_ratio_of_the_screen(float ratio, float gap, float dragMultiplier)
    {
        Assert.Equal(gap, CarouselSetup.GetCentralGap(ratio), .0005f);
        Assert.Equal(dragMultiplier, CarouselSetup.GetDragOffsetMultiplier(ratio), .0005f);
        Open(9);
        float neighbourX = layout.centralGap * layout.dragOffsetMultiplier;
        var positions = view.Transform.Children.Select(child => child.Position).OrderBy(position => position.X).ToArray();
        Assert.Equal([new(-neighbourX - layout.dragOffsetMultiplier, 0, -1.5f), new(-neighbourX, 0, -1.5f), new(0, 0, -2)], positions[..3]);
    }

    [Theory]
    // Each test case consists of the number of cells, the length of the drag in screen widths, the index of the central cell afterwards,
    // and the visible cells.
    [InlineData(9, 0, 0, "7 8 0 1 2")]
    [InlineData(9, .7f, 2, "0 1 2 3 4")]
    [InlineData(9, -.4f, 8, "6 7 8 0 1")]
    [InlineData(3, -.9f, 0, "0 1 2")]
    [InlineData(3, .9f, 2, "0 1 2")]
    public void Drag_brings_another_cell_to_the_middle(int count, float progress, float index, string cells)
    {
        Open(count);
        if (progress != 0) Drag(progress);
        Assert.Equal(index, layout.CurrentIndex);
        Assert.Equal(cells, DescribeCells());
        AssertCellsShowTheirOwnData();
        Assert.Equal(index, CarouselSetup.LastMenuIndex);
        Assert.Equal(progress == 0 ? [] : ["start", "end"], drags);
    }

    [Fact]
    public void Tap_brings_a_neighbour_to_the_middle()
    {
        Open(9);
        view.HandleCellTap(GetCells().First(cell => cell.Index == 1));
        World.Simulate(1);
        Assert.Equal(1, layout.CurrentIndex);
        Assert.Equal("8 0 1 2 3", DescribeCells());
        AssertCellsShowTheirOwnData();
        Assert.Equal([0, 1], currentIndices);
        Assert.Equal(["end"], drags);

        // A drag that begins outside the carousel has no effect.
        Drag(.5f, height: 20);
        Assert.Equal(1, layout.CurrentIndex);
    }

    [Theory]
    // The finger rests outside the carousel, or on it.
    [InlineData(20)]
    [InlineData(360)]
    public void Finger_that_rests_on_the_screen_does_not_block_the_row(float height)
    {
        Open(9);
        Pointers.Press(0, new(20, height));
        World.Simulate(.5f);
        Drag(.7f);
        Assert.Equal(2, layout.CurrentIndex);

        Pointers.Release(0);
        World.Simulate(.5f);
        Assert.Equal(2, layout.CurrentIndex);
    }
}
