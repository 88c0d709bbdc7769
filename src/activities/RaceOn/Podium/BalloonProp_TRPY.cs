namespace Mobbi.RacingCars;

/// <summary>Draggable part of a party balloon. A tap with a sliding finger does not pull the balloon off its bunch.</summary>
public sealed class BalloonProp_TRPY : BaseProp
{
    protected override void HandleDragUpdate(PointerEvent pointer)
    {
        if (!IsAttached || pointer.IsDeliberateDrag()) base.HandleDragUpdate(pointer);
    }
}
