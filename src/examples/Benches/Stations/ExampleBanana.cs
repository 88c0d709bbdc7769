namespace Mobbi.Test;

/// <summary>Example item that characters can hold and that snaps to a peg.</summary>
public sealed class ExampleBanana : Component, IHoldable, ISnappable
{
    public Transform holdInHandsRef = null!;

    public BaseSnapHole SnapHole { get; set; } = null!;

    public float floorLevel;

    public Transform HoldInHandsRef { get => holdInHandsRef; set { } }

    Transform IHoldable.Transform { get => Transform; set { } }

    Transform ISnappable.transform => Transform;

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);
}
