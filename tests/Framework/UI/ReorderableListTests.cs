using Quillmark.UI.Extensions;

namespace Toybox.Framework.Tests;

public sealed class ReorderableListTests
{
    const int ItemHeight = 100;
    const int ListWidth = 300;
    const int ScreenHeight = 720;

    /// <summary>Duration of a long press that picks up a list item, in seconds.</summary>
    const float GrabSeconds = 1.2f;

    readonly List<string> raisedEvents = [];
    readonly UiRoot root;

    public ReorderableListTests()
    {
        World.Start();
        Screen.Resize(width: 1280, ScreenHeight);
        new SceneObject(name: "Camera").Add<Camera>();
        root = new SceneObject(name: "Screen").Add<UiRoot>();
    }

    // Adds a reorderable list with a number of items, from top to bottom.
    ZeltReorderableList AddList(string name, float x, int itemCount, Action<ZeltReorderableList>? configure = null)
    {
        var frame = root.Rect.AddChild(name, new(ListWidth, ScreenHeight), new(x, 0), new(0, .5f));
        frame.Add<UiImage>();
        var content = frame.AddChild("Content", new(ListWidth, ScreenHeight), default, new(.5f, 1));
        frame.Add<UiScrollView>().Content = content;
        content.FitsHeight = true;
        var column = content.Add<UiColumn>();
        for (int i = 0; i < itemCount; i++) AddItem(content, $"{name}{i}");
        var list = frame.Add<ZeltReorderableList>(list =>
        {
            list.ContentLayout = column;
            configure?.Invoke(list);
        });
        RecordEvents(list);
        World.Simulate(.1f);
        return list;
    }

    static void AddItem(UiRect content, string name)
    {
        var item = content.AddChild(name, new(200, ItemHeight));
        item.Add<UiImage>();
        item.Add<ZeltReorderableListElement>(element => element.OnLongPressBegin += (_, _) => element.IsReorderable = true);
    }

    void RecordEvents(ZeltReorderableList list)
    {
        list.OnElementRemoved += item => raisedEvents.Add($"removed {item.FromIndex}");
        list.OnElementGrabbed += _ => raisedEvents.Add("grabbed");
        list.OnElementRepositioned += _ => raisedEvents.Add("moved");
        list.OnElementDropped += item => raisedEvents.Add($"dropped {item.FromIndex}>{item.ToIndex}");
        list.OnElementAdded += item => raisedEvents.Add($"added {item.FromIndex}>{item.ToIndex}");
    }

    static string GetOrder(ZeltReorderableList list) => string.Join(' ', list.Content.Transform.Children.Select(child => child.Name));

    static Vector2 GetItemPixel(int item, float x = 150) => new(x, ScreenHeight - ItemHeight * (item + .5f));

    static void DragItem(Vector2 from, Vector2 to) => Drag(from, to, GrabSeconds);

    static void Drag(Vector2 from, Vector2 to, float holdSeconds, float seconds = 1)
    {
        Pointers.Press(1, from);
        World.Simulate(holdSeconds);
        int frames = (int)(seconds * 60);
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(1, Vector2.Lerp(from, to, i / (float)frames));
            World.Step();
        }
        Pointers.Release(1);
        World.Simulate(.1f);
    }

    [Theory]
    [InlineData(.2f, "begin tap end")]
    [InlineData(.6f, "begin end")]
    [InlineData(1.5f, "begin long longend end")]
    public void Touch_is_a_tap_a_long_press_or_neither(float seconds, string expectedEvents)
    {
        var list = AddList("a", 0, 3);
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
    public void Quick_drag_scrolls_the_list_and_a_drag_after_a_long_press_moves_the_item()
    {
        var list = AddList("a", 0, 12);
        float oldPosition = list.Content.AnchoredPosition.Y;

        Drag(GetItemPixel(4), GetItemPixel(2), holdSeconds: .1f);
        Assert.True(list.Content.AnchoredPosition.Y > oldPosition + ItemHeight);
        Assert.Empty(raisedEvents);

        list.Get<UiScrollView>()!.ScrollFraction = new(0, 1);

        DragItem(GetItemPixel(1), GetItemPixel(3));
        Assert.Equal("a0 a2 a3 a1 a4", GetOrder(list)[..14]);
        Assert.Equal(["removed 1", "grabbed", "moved", "dropped 1>3", "added 1>3"], raisedEvents);

        raisedEvents.Clear();
        DragItem(GetItemPixel(0), GetItemPixel(5));
        Assert.Equal(["removed 0", "grabbed", "moved", "moved", "moved", "moved", "dropped 0>5", "added 0>5"], raisedEvents);
    }

    [Fact]
    public void Item_that_is_dropped_outside_returns_to_its_place()
    {
        var list = AddList("a", 0, 4);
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
        var list = AddList("a", 0, 4);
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
        ZeltReorderableList source = AddList("a", 0, 3);
        ZeltReorderableList target = AddList("b", 400, 2, static list => list.maxItems = 3);

        DragItem(GetItemPixel(0), GetItemPixel(1, 550));

        Assert.Equal("a1 a2", GetOrder(source));
        Assert.Equal("b0 a0 b1", GetOrder(target));
    }

    [Fact]
    public void Full_list_rejects_further_items()
    {
        ZeltReorderableList source = AddList("a", 0, 2);
        ZeltReorderableList target = AddList("b", 400, 3, static list => list.maxItems = 3);
        bool isRejected = false;
        target.OnElementDroppedWithMaxItems += _ => isRejected = true;

        DragItem(GetItemPixel(0), GetItemPixel(1, 550));

        Assert.Equal("a0 a1", GetOrder(source));
        Assert.Equal("b0 b1 b2", GetOrder(target));
        Assert.True(isRejected);
    }

    [Fact]
    public void Full_list_whose_items_can_be_displaced_returns_one_of_them_in_exchange()
    {
        ZeltReorderableList source = AddList("a", 0, 2);
        ZeltReorderableList target = AddList("b", 400, 3, static list => list.maxItems = 3);
        target.IsDisplacable = true;

        DragItem(GetItemPixel(0), GetItemPixel(1, 550));

        Assert.Equal("b1 a1", GetOrder(source));
        Assert.Equal("b0 a0 b2", GetOrder(target));
    }

    [Fact]
    public void List_that_clones_its_items_keeps_the_dragged_one()
    {
        ZeltReorderableList shop = AddList("a", 0, 2, static list => list.CloneDraggedObject = true);
        ZeltReorderableList basket = AddList("b", 400, 1);

        DragItem(GetItemPixel(1), GetItemPixel(0, 550));
        Assert.Equal("a0 a1", GetOrder(shop));
        Assert.Equal("a1 b0", GetOrder(basket));

        DragItem(GetItemPixel(0, 550), GetItemPixel(1, 550));
        Assert.Equal("a0 a1", GetOrder(shop));
        Assert.Equal("b0 a1", GetOrder(basket));
    }
}
