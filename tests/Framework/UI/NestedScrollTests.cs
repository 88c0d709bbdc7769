using Mobbi;
using Mobbi.Private.Extensions;

namespace Toybox.Framework.Tests;

public sealed class NestedScrollTests
{
    readonly UiRoot root;

    public NestedScrollTests()
    {
        World.Start();
        root = new SceneObject(name: "UI").Add<UiRoot>();
    }

    /// <summary>Adds a scroll view for one direction to the content of another view, which scrolls in the other direction.</summary>
    (UiScrollView Outer, ScrollRectNested Inner) AddNestedViews(bool isInnerVertical)
    {
        var outer = root.Rect.AddChild("Outer", new(400, 400)).Object.Add<UiScrollView>(scrollView =>
        {
            scrollView.IsVertical = !isInnerVertical;
            scrollView.IsHorizontal = isInnerVertical;
        });
        var inner = AddContent(outer).AddChild("Inner", new(300, 300)).Object.Add<ScrollRectNested>(scroll =>
        {
            scroll.IsVertical = isInnerVertical;
            scroll.IsHorizontal = !isInnerVertical;
            scroll.parentScrollRect = outer;
        });
        AddContent(inner);
        return (outer, inner);
    }

    static UiRect AddContent(UiScrollView scrollView)
    {
        var content = scrollView.Viewport.AddChild("Content", new(4000, 4000));
        scrollView.Content = content;
        return content;
    }

    [Theory]
    [InlineData(false, 30, 5, false)]
    [InlineData(false, 5, 30, true)]
    [InlineData(false, 30, 30, false)]
    [InlineData(true, 30, 5, true)]
    [InlineData(true, 5, 30, false)]
    [InlineData(true, 30, 30, false)]
    public void Drag_across_the_scroll_direction_moves_the_outer_view(bool isVertical, float x, float y, bool movesOuterView)
    {
        var (outer, inner) = AddNestedViews(isVertical);
        var pointer = new PointerEvent { Position = new(600, 300), PressPosition = new(600, 300) };
        inner.OnPointerDown(pointer);
        pointer.Position += new Vector2(x, y);
        inner.OnDragBegin(pointer);
        Assert.Equal(movesOuterView, outer.IsDragged);
        Assert.Equal(!movesOuterView, inner.IsDragged);

        pointer.Position += new Vector2(20, 20);
        inner.OnDrag(pointer);
        Assert.Equal(movesOuterView, outer.Content!.AnchoredPosition != default);
        Assert.Equal(!movesOuterView, inner.Content!.AnchoredPosition != default);

        inner.OnDragEnd(pointer);
        Assert.False(outer.IsDragged);
        Assert.False(inner.IsDragged);
    }

    [Fact]
    public void Snapping_scrolls_an_item_to_the_top_of_the_list()
    {
        var scrollView = root.Rect.AddChild("List", new(200, 300)).Object.Add<UiScrollView>();
        var content = scrollView.Viewport.AddChild("Content", new(200, 2000), anchor: new(.5f, 1));
        scrollView.Content = content;
        content.Object.Add<UiColumn>(column =>
        {
            column.Padding = new(20);
            column.Align = Align.UpperLeft;
        });
        var items = Enumerable.Range(0, 10).Select(i => content.AddChild($"{i}", new(100, 50))).ToArray();

        scrollView.SnapToVertical(items[0]);
        Assert.Equal(Vector2.Zero, content.AnchoredPosition);

        scrollView.SnapToVertical(items[4]);
        Assert.Equal(new(0, 200), content.AnchoredPosition);

        scrollView.SnapToVertical(items[1]);
        Assert.Equal(new(0, 50), content.AnchoredPosition);
    }
}
