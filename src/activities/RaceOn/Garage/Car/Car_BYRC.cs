namespace Mobbi.RacingCars;

/// <summary>What is left to touch of the car between its parts. It can only be pulled round.</summary>
public sealed class Car_BYRC : AbstractTouchable
{
    public TurnTable_BYRC turnTable = null!;

    public CarComponentBuilder_BYRC CarComponentBuilder { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        CarComponentBuilder = this.The<CarComponentBuilder_BYRC>();
        turnTable.Follow(this);
    }
}
