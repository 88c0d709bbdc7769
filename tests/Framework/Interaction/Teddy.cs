using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Goes where its <see cref="DraggableItem"/> wants it, and writes down what happens.</summary>
sealed class Teddy : Component, ISnappable, IHoldable
{
    public List<string> told = [];

    public DraggableItem Item => this.Get<DraggableItem>()!;

    Transform ISnappable.transform => Transform;

    Transform IHoldable.Transform { get => Transform; set { } }

    public BaseSnapHole? SnapHole { get; set; }

    public Transform HoldInHandsRef { get; set; } = null!;

    public string Told => told.Take();

    /// <summary>A unit high, with its hole at its foot and its grip at its side. Its middle comes under the finger.</summary>
    public static Teddy Make(float x = 0, float y = 0)
    {
        var sceneObject = Board.Box("Teddy", x, y);
        var teddy = sceneObject.Add<Teddy>();
        teddy.SnapHole = sceneObject.AddChild("Hole", new(0, -.5f, 0)).Add<BaseSnapHole>();
        teddy.HoldInHandsRef = sceneObject.AddChild("Grip", new(.5f, 0, 0), new(0, 0, 90)).Transform;
        sceneObject.Add<DraggableItem>(item => (item.snapHole, item.snappableItem, item.applyDragOffset) = (teddy.SnapHole, teddy, false));
        return teddy;
    }

    protected override void OnStarted()
    {
        Item.onTap += _ => told.Add("tap");
        Item.onDragBegin += _ => told.Add("begin");
        Item.onDragEnd += _ => told.Add("end");
        Item.onAttachedToPeg += peg => told.Add($"on {peg.Name}");
        Item.onRemovedFromPeg += peg => told.Add($"off {peg.Name}");
        Item.onDragUpdate += (position, rotation, _) => Transform.SetPose(position, rotation);
    }
}
