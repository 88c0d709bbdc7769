using Quillmark.UI.Extensions;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of reorderable lists, whose items can be dragged from one list to another.</summary>
public abstract class ListTestBase
{
    protected const int ItemHeight = 100;
    protected const int ListWidth = 300;
    protected const int ScreenHeight = 720;

    protected const float FirstListX = 0;
    protected const float SecondListX = 400;

    /// <summary>Duration of the long press that picks up a list item, in seconds.</summary>
    protected const float GrabSeconds = 1.2f;

    protected readonly List<string> raisedEvents = [];
    protected readonly UiRoot root;

    protected ListTestBase()
    {
        World.Start();
        Screen.Resize(width: 1280, ScreenHeight);
        new SceneObject(name: "Camera").Add<Camera>();
        root = new SceneObject(name: "Screen").Add<UiRoot>();
    }

    // Adds a reorderable list with a number of items, from top to bottom.
    protected ZeltReorderableList AddList(string name, float x, int itemCount, Action<ZeltReorderableList>? configure = null)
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

    protected static void AddItem(UiRect content, string name)
    {
        var item = content.AddChild(name, new(200, ItemHeight));
        item.Add<UiImage>();
        item.Add<ZeltReorderableListElement>(element => element.OnLongPressBegin += (_, _) => element.IsReorderable = true);
    }

    protected void RecordEvents(ZeltReorderableList list)
    {
        list.OnElementRemoved += item => raisedEvents.Add($"removed {item.FromIndex}");
        list.OnElementGrabbed += _ => raisedEvents.Add("grabbed");
        list.OnElementRepositioned += _ => raisedEvents.Add("moved");
        list.OnElementDropped += item => raisedEvents.Add($"dropped {item.FromIndex}>{item.ToIndex}");
        list.OnElementAdded += item => raisedEvents.Add($"added {item.FromIndex}>{item.ToIndex}");
    }

    protected static string GetOrder(ZeltReorderableList list) =>
        string.Join(' ', list.Content.Transform.Children.Select(child => child.Name));

    protected static Vector2 GetItemPixel(int item, float listX = FirstListX) =>
        new(listX + ListWidth / 2, ScreenHeight - ItemHeight * (item + .5f));

    protected static void DragItem(Vector2 from, Vector2 to) => Drag(from, to, GrabSeconds);

    protected static void Drag(Vector2 from, Vector2 to, float holdSeconds, float seconds = 1)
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
}
