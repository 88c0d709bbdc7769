namespace Mobbi.RacingCars;

/// <summary>Computer-controlled car, which waits on the starting grid or overtakes the player. Hops when tapped.</summary>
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
