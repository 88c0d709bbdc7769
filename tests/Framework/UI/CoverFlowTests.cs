using Mobbi;
using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class CoverFlowTests : CarouselTestBase
{
    // Vertical positions of touches on the row of cells and below it, in pixels.
    const float OnRow = 360;
    const float BelowRow = 20;

    [Theory]
    [InlineData(4 / 3f, .35f, 4)]
    [InlineData(2.16f, .75f, 2.25f)]
    [InlineData(16 / 9f, .5651f, 3.0591f)]
    public void Gap_and_drag_speed_depend_on_the_aspect_ratio_of_the_screen(float ratio, float gap, float dragMultiplier)
    {
        Assert.Equal(gap, CarouselSetup.GetCentralGap(ratio), .0005f);
        Assert.Equal(dragMultiplier, CarouselSetup.GetDragOffsetMultiplier(ratio), .0005f);
    }

    [Fact]
    public void Cells_stand_in_a_row_behind_the_middle_one()
    {
        Open(9);

        float neighbourX = layout.centralGap * layout.dragOffsetMultiplier;
        var positions = view.Transform.Children.Select(child => child.Position).OrderBy(position => position.X).ToArray();
        Assert.Equal([new(-neighbourX - layout.dragOffsetMultiplier, 0, -1.5f), new(-neighbourX, 0, -1.5f), new(0, 0, -2)], positions[..3]);
    }

    [Fact]
    public void Cells_move_when_the_window_is_resized()
    {
        Open(9);

        Screen.Resize(width: 1024, height: 768);
        World.Step();

        float neighbourX = CarouselSetup.GetCentralGap(4 / 3f) * CarouselSetup.GetDragOffsetMultiplier(4 / 3f);
        Assert.Contains(view.Transform.Children, cell => MathF.Abs(cell.Position.X - neighbourX) < .001f);
    }

    [Fact]
    public void First_cell_is_in_the_middle_at_first()
    {
        Open(9);

        AssertCells(currentIndex: 0, "7 8 0 1 2");
        Assert.Empty(drags);
    }

    [Theory]
    // Each test case consists of the number of cells, the length of the drag in screen widths, the index of the central cell afterwards,
    // and the visible cells.
    [InlineData(9, .7f, 2, "0 1 2 3 4")]
    [InlineData(9, -.4f, 8, "6 7 8 0 1")]
    [InlineData(3, -.9f, 0, "0 1 2")]
    [InlineData(3, .9f, 2, "0 1 2")]
    public void Drag_brings_another_cell_to_the_middle(int count, float progress, int expectedIndex, string expectedCells)
    {
        Open(count);

        Drag(progress);

        AssertCells(expectedIndex, expectedCells);
        Assert.Equal(["start", "end"], drags);
    }

    [Theory]
    [InlineData(.05f, 1)]
    [InlineData(-.05f, 8)]
    public void Short_flick_brings_the_next_cell_to_the_middle(float progress, int expectedIndex)
    {
        Open(9);
        view.minDragAmount = .02f;

        Drag(progress, steps: 5);

        Assert.Equal(expectedIndex, layout.CurrentIndex);
    }

    [Fact]
    public void Cells_follow_the_finger()
    {
        const int Frames = 30;
        const float PixelsPerFrame = 5;
        Open(9);
        var cell = GetCells().First(static cell => cell.Index == 0);

        Pointers.Press(1, new(640, OnRow));
        for (int i = 1; i <= Frames; i++)
        {
            Pointers.Move(1, new(640 - i * PixelsPerFrame, OnRow));
            World.Step();
        }

        float neighbourX = layout.centralGap * layout.dragOffsetMultiplier;
        Assert.Equal(-layout.CurrentIndex * neighbourX, cell.Transform.Position.X, .2f);
    }

    [Fact]
    public void Tap_brings_a_neighbour_to_the_middle()
    {
        Open(9);

        view.HandleCellTap(GetCells().First(static cell => cell.Index == 1));
        World.Simulate(1);

        AssertCells(currentIndex: 1, "8 0 1 2 3");
        Assert.Equal([0, 1], currentIndices);
        Assert.Equal(["end"], drags);
    }

    [Fact]
    public void Drag_below_the_row_is_ignored()
    {
        Open(9);

        Drag(.5f, BelowRow);

        Assert.Equal(0, layout.CurrentIndex);
    }

    [Theory]
    [InlineData(BelowRow)]
    [InlineData(OnRow)]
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

    static void Drag(float progress, float height = OnRow, int steps = 20)
    {
        var start = new Vector2(Screen.Width / 2f, height);
        Pointers.Press(1, start);
        for (int i = 0; i <= steps; i++)
        {
            Pointers.Move(1, start - new Vector2(Screen.Width * progress * i / steps, 0));
            World.Step();
        }
        Pointers.Release(1);
        World.Simulate(1);
    }

    // Checks the cell in the middle and the indices of all cells from left to right. Each cell shows its own data.
    void AssertCells(int currentIndex, string expectedCells)
    {
        Assert.Equal(currentIndex, layout.CurrentIndex);
        Assert.Equal(currentIndex, CarouselSetup.LastMenuIndex);
        var cells = GetCells();
        var indices = cells.OrderBy(static cell => cell.Transform.Position.X).Select(static cell => cell.Index);
        Assert.Equal(expectedCells, string.Join(' ', indices));
        Assert.All(cells, static cell => Assert.Equal((MobbiIAPProductID)cell.Index, cell.Data!.model.iapProductId));
    }

    MainMenuCoverFlowCell[] GetCells() => [.. view.Transform.Children.Select(static child => child.Require<MainMenuCoverFlowCell>())];
}
