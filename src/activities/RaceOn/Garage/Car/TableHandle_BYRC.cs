namespace Mobbi.RacingCars;

/// <summary>Whoever pulls at it turns the table.</summary>
public abstract class TableHandle_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTable.Follow(this);
    }
}
