namespace Mobbi.Treehouse;

/// <summary>Somebody of the bedroom. In a dream a finger takes him along his floor, and never off it.</summary>
public sealed class DRTR_Fig : Tottle_TH
{
    /// <summary>The ends of the floor.</summary>
    public Vector3 Left { get; set; }

    public Vector3 Right { get; set; }

    /// <summary>Nobody falls in a dream.</summary>
    public override bool IsInAir => false;

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { X = Math.Clamp(position.X, Left.X, Right.X), Y = groundLevel }, rotation);

    public void SetGroundLevel(float value) => groundLevel = value;

    public void SetDraggable(bool draggable = true) => IsDraggable = draggable;
}
