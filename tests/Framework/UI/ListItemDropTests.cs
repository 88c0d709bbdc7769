using Quillmark.UI.Extensions;

namespace Toybox.Framework.Tests;

public sealed class ListItemDropTests : ListTestBase
{
    [Fact]
    public void Item_that_is_dropped_outside_returns_to_its_place()
    {
        var list = AddList("a", FirstListX, itemCount: 4);
        var element = list.Content.Transform.Children[2].Object.Get<ZeltReorderableListElement>()!;
        element.OnDragEnd += (_, _) => raisedEvents.Add("end");

        DragItem(GetItemPixel(2), new(900, 300));
        Assert.Equal("a0 a1 a2 a3", GetOrder(list));
        Assert.Equal(["removed 2", "grabbed", "added 2>2", "end"], raisedEvents);
        Assert.Null(Scenes.FindObject("Fake"));

        // The item can be dragged again.
        DragItem(GetItemPixel(2), GetItemPixel(0));
        Assert.Equal("a2 a0 a1 a3", GetOrder(list));
    }

    [Fact]
    public void Handlers_can_cancel_a_grab_and_a_drop()
    {
        var list = AddList("a", FirstListX, itemCount: 4);
        list.OnElementDropped += static item => item.Cancel();

        DragItem(GetItemPixel(0), GetItemPixel(2));
        Assert.Equal("a0 a1 a2 a3", GetOrder(list));

        raisedEvents.Clear();
        list.OnElementRemoved += static item => item.Cancel();
        DragItem(GetItemPixel(0), GetItemPixel(2));
        Assert.Equal("a0 a1 a2 a3", GetOrder(list));
        Assert.Equal("removed 0", string.Join(' ', raisedEvents));
    }

    [Fact]
    public void Item_can_be_moved_to_another_list()
    {
        ZeltReorderableList source = AddList("a", FirstListX, itemCount: 3);
        ZeltReorderableList target = AddList("b", SecondListX, itemCount: 2, static list => list.maxItems = 3);

        DragItem(GetItemPixel(0), GetItemPixel(1, SecondListX));

        Assert.Equal("a1 a2", GetOrder(source));
        Assert.Equal("b0 a0 b1", GetOrder(target));
    }
}
