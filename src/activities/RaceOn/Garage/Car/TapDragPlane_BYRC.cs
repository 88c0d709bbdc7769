namespace Mobbi.RacingCars;

/// <summary>The air around the car: who pulls there turns the table too, unless another finger has it.</summary>
public sealed class TapDragPlane_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTable.Follow(this);
    }
}
