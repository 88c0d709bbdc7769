namespace Mobbi.RacingCars;

/// <summary>Base class for objects that rotate the turntable when the player drags them.</summary>
public abstract class TableHandle_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTable.SubscribeToDrags(this);
    }
}
