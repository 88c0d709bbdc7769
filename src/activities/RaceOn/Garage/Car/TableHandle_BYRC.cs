namespace Mobbi.RacingCars;

/// <summary>Base class for objects that the player can drag to rotate the turntable.</summary>
public abstract class TableHandle_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTable.SubscribeToDrags(this);
    }
}
