using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test double for a draggable teddy bear. Moves with its <see cref="DraggableItem"/>, and records the events of the item.
/// </summary>
sealed class TestTeddy : Component, ISnappable, IHoldable
{
    public readonly List<string> events = [];

    public DraggableItem Item => this.Get<DraggableItem>()!;

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    public BaseSnapHole? SnapHole { get; set; }

    public Transform HoldInHandsRef { get; set; } = null!;

    public string TakeEvents() => events.JoinAndClear();

    /// <summary>
    /// Creates a teddy bear one unit high, with its snap hole at the bottom and its grip at the side. When dragged, it is centred on the
    /// pointer.
    /// </summary>
    public static TestTeddy CreateTeddy(float x = 0, float y = 0)
    {
        var sceneObject = FlatTestScene.AddBox("Teddy", x, y);
        var teddy = sceneObject.Add<TestTeddy>();
        teddy.SnapHole = sceneObject.AddChild("Hole", new(0, -.5f, 0)).Add<BaseSnapHole>();
        teddy.HoldInHandsRef = sceneObject.AddChild("Grip", new(.5f, 0, 0), new(0, 0, 90)).Transform;
        sceneObject.Add<DraggableItem>(item =>
        {
            item.snapHole = teddy.SnapHole;
            item.snappableItem = teddy;
            item.applyDragOffset = false;
        });
        return teddy;
    }

    protected override void OnStarted()
    {
        Item.onTap += _ => events.Add("tap");
        Item.onDragBegin += _ => events.Add("begin");
        Item.onDragEnd += _ => events.Add("end");
        Item.onAttachedToPeg += peg => events.Add($"on {peg.Name}");
        Item.onRemovedFromPeg += peg => events.Add($"off {peg.Name}");
        Item.onDragUpdate += (position, rotation, _) => Transform.SetPose(position, rotation);
    }
}
