namespace Mobbi.RacingCars;

/// <summary>
/// Component for a car that is not driven by the player. The car stands on the starting grid or passes the player, and hops when tapped.
/// </summary>
public sealed class CarNPC_GPRX : Car_GPRX
{
    protected override void OnCreated()
    {
        base.OnCreated();
        IsDraggable = false;
    }

    protected override void OnStarted()
    {
        if (CarComponentBuilder.Body is null) CarComponentBuilder.RandomCar();
    }

    protected override void HandleTap() => Hop();
}
