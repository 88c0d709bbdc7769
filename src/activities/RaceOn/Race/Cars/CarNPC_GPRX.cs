namespace Mobbi.RacingCars;

/// <summary>Any other car: on the grid at the start, or passing by. It hops when it is tapped.</summary>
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
