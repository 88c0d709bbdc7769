using Quillmark.UI.Extensions;

namespace Toybox.Framework.Tests;

public sealed class ListItemTouchTests : ListTestBase
{
    [Theory]
    [InlineData(.2f, "begin tap end")]
    [InlineData(.6f, "begin end")]
    [InlineData(1.5f, "begin long longend end")]
    public void Touch_is_a_tap_a_long_press_or_neither(float seconds, string expectedEvents)
    {
        var list = AddList("a", FirstListX, itemCount: 3);
        var element = list.Content.Transform.Children[1].Object.Get<ZeltReorderableListElement>()!;
        element.OnTouchBegin += (_, _) => raisedEvents.Add("begin");
        element.OnTap += (_, _) => raisedEvents.Add("tap");
        element.OnLongPressBegin += (_, _) => raisedEvents.Add("long");
        element.OnLongPressEnd += (_, _) => raisedEvents.Add("longend");
        element.OnTouchEnd += (_, _) => raisedEvents.Add("end");

        Pointers.Press(1, GetItemPixel(1));
        World.Simulate(seconds);
        Pointers.Release(1);
        World.Simulate(.1f);

        Assert.Equal(expectedEvents, string.Join(' ', raisedEvents));
    }

    [Fact]
    public void Quick_drag_scrolls_the_list()
    {
        var list = AddList("a", FirstListX, itemCount: 12);
        float oldPosition = list.Content.AnchoredPosition.Y;

        Drag(GetItemPixel(4), GetItemPixel(2), holdSeconds: .1f);

        Assert.True(list.Content.AnchoredPosition.Y > oldPosition + ItemHeight);
        Assert.Empty(raisedEvents);
    }

    [Fact]
    public void Drag_after_a_long_press_moves_the_item()
    {
        var list = AddList("a", FirstListX, itemCount: 12);

        DragItem(GetItemPixel(1), GetItemPixel(3));

        Assert.StartsWith("a0 a2 a3 a1 a4", GetOrder(list));
        Assert.Equal(["removed 1", "grabbed", "moved", "dropped 1>3", "added 1>3"], raisedEvents);
    }

    [Fact]
    public void Each_place_that_an_item_passes_is_reported()
    {
        AddList("a", FirstListX, itemCount: 12);

        DragItem(GetItemPixel(0), GetItemPixel(5));

        Assert.Equal(["removed 0", "grabbed", "moved", "moved", "moved", "moved", "dropped 0>5", "added 0>5"], raisedEvents);
    }
}
