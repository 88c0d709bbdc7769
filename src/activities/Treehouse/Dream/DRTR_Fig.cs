namespace Mobbi.Treehouse;

/// <summary>Figure in the bedroom. In its dream, the player can drag it along the current floor of the tree, but not off it.</summary>
public sealed class DRTR_Fig : Tottle_TH
{
    /// <summary>Left limit for dragging the figure.</summary>
    public Vector3 Left { get; set; }

    /// <summary>Right limit for dragging the figure.</summary>
    public Vector3 Right { get; set; }

    /// <summary>Always false, because figures cannot fall in a dream.</summary>
    public override bool IsInAir => false;

    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (position with { X = Math.Clamp(position.X, Left.X, Right.X), Y = groundLevel }, rotation);

    public void SetGroundLevel(float value) => groundLevel = value;

    public void SetDraggable(bool draggable = true) => IsDraggable = draggable;
}
