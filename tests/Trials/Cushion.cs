namespace Toybox.Rounds.Tests;

/// <summary>Hides the drum until somebody drags it away.</summary>
sealed class Cushion : AbstractTouchable
{
    /// <summary>Let go, it ends there.</summary>
    public Vector3? end;

    protected override void HandleDragUpdate(PointerEvent eventData) => Transform.Position =
        DragPlane.Through(Transform.Position).PointUnder(eventData, Camera.Main) ?? Transform.Position;

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (end is { } position) Transform.Position = position;
    }
}
