namespace Mobbi.RacingCars;

/// <summary>Whoever pulls at it turns the table: the car between its parts, and the air around it.</summary>
public class TableHandle_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        turnTable.Follow(this);
    }
}
