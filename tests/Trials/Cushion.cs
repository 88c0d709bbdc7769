namespace Toybox.Rounds.Tests;

/// <summary>Hides the drum until somebody drags it away.</summary>
sealed class Cushion : AbstractTouchable
{
    /// <summary>Let go, it ends beside the picture.</summary>
    public bool rollsAway;

    protected override void HandleDragUpdate(PointerEvent eventData) => Transform.Position =
        DragPlane.Through(Transform.Position).PointUnder(eventData, Camera.Main) ?? Transform.Position;

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (rollsAway) Transform.Position = Camera.Of(this).RightEdge(Transform.Position, beyond: 2);
    }
}
