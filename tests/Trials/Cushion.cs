namespace Toybox.Playthroughs.Tests;

/// <summary>Test component for a draggable object that can cover the drum.</summary>
sealed class Cushion : AbstractTouchable
{
    /// <summary>Position to which the cushion jumps when it is released, or null to stay where it is.</summary>
    public Vector3? Destination { get; set; }

    protected override void HandleDragUpdate(PointerEvent eventData) => Transform.Position =
        DragPlane.CreateThrough(Transform.Position).GetPointUnder(eventData, Camera.Main) ?? Transform.Position;

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (Destination is { } position) Transform.Position = position;
    }
}
