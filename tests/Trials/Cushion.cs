namespace Toybox.Rounds.Tests;

/// <summary>Hides the drum until somebody drags it away.</summary>
sealed class Cushion : AbstractTouchable
{
    protected override void HandleDragUpdate(PointerEvent eventData) => Transform.Position =
        DragPlane.Through(Transform.Position).PointUnder(eventData, Camera.Main) ?? Transform.Position;
}
