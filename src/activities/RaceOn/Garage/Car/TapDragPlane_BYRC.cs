namespace Mobbi.RacingCars;

/// <summary>The air around the car: who pulls there turns the table too, unless another finger has it.</summary>
public sealed class TapDragPlane_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    bool isHandedOver;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        isHandedOver = !turnTable.IsDragging;
        if (isHandedOver) turnTable.StartDrag(eventData);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        if (isHandedOver) turnTable.DragUpdate(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (isHandedOver) turnTable.EndDrag(eventData);
        isHandedOver = false;
    }
}
