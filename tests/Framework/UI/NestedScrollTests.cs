using Mobbi;
using Mobbi.Private.Extensions;

namespace Toybox.Framework.Tests;

public sealed class NestedScrollTests
{
    public enum Axis { Horizontal, Vertical }

    readonly UiRoot root;

    public NestedScrollTests()
    {
        World.Start();
        root = new SceneObject(name: "UI").Add<UiRoot>();
    }

    [Theory]
    [InlineData(Axis.Horizontal, 5, 30)]
    [InlineData(Axis.Vertical, 30, 5)]
    public void Drag_across_the_inner_view_scrolls_the_outer_one(Axis innerAxis, float x, float y)
    {
        var (outer, inner) = AddNestedViews(innerAxis);

        AssertScrollsOnly(outer, inner, drag: new(x, y), receiver: inner);
    }

    [Theory]
    [InlineData(Axis.Horizontal, 30, 5)]
    [InlineData(Axis.Horizontal, 30, 30)]
    [InlineData(Axis.Vertical, 5, 30)]
    [InlineData(Axis.Vertical, 30, 30)]
    public void Drag_along_the_inner_view_or_diagonally_scrolls_the_inner_one(Axis innerAxis, float x, float y)
    {
        var (outer, inner) = AddNestedViews(innerAxis);

        AssertScrollsOnly(inner, outer, drag: new(x, y), receiver: inner);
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

    /// <summary>
    /// Adds two nested scroll views. The inner view scrolls along the given axis, and the outer view along the other one.
    /// </summary>
    (UiScrollView Outer, ScrollRectNested Inner) AddNestedViews(Axis innerAxis)
    {
        bool isInnerVertical = innerAxis == Axis.Vertical;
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

    // Sends the events of a drag to the inner view, and asserts which of the views is scrolled.
    static void AssertScrollsOnly(UiScrollView scrolled, UiScrollView unaffected, Vector2 drag, ScrollRectNested receiver)
    {
        var pointer = new PointerEvent { Position = new(600, 300), PressPosition = new(600, 300) };
        receiver.OnPointerDown(pointer);
        pointer.Position += drag;
        receiver.OnDragBegin(pointer);
        Assert.True(scrolled.IsDragged);
        Assert.False(unaffected.IsDragged);

        pointer.Position += new Vector2(20, 20);
        receiver.OnDrag(pointer);
        Assert.NotEqual(default, scrolled.Content!.AnchoredPosition);
        Assert.Equal(default, unaffected.Content!.AnchoredPosition);

        receiver.OnDragEnd(pointer);
        Assert.False(scrolled.IsDragged);
        Assert.False(unaffected.IsDragged);
    }
}
