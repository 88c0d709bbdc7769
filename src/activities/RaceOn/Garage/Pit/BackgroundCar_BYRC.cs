namespace Mobbi.RacingCars;

/// <summary>Any car that races past, and is gone beyond the picture. It honks and hops when it is tapped.</summary>
public sealed class BackgroundCar_BYRC : AbstractTappable
{
    const float DespawnX = 20;

    public CarComponentBuilder carComponentBuilder = null!;

    float moveSpeed = 10;

    protected override void OnCreated()
    {
        base.OnCreated();
        carComponentBuilder.RandomCar();
        // A finger means all of it.
        foreach (var part in (CarComponent[])[carComponentBuilder.Body, carComponentBuilder.Wheels, carComponentBuilder.Character])
            part.Object.Untouchable();
        Transform.LocalAngles = new(0, 90, 0);
        moveSpeed = Chance.Range(7, 18f);
    }

    protected override void HandleTap()
    {
        Sound.Restart("car_horn", Transform);
        Transform.Wobble();
    }

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(Time.Delta * moveSpeed, 0, 0);
        carComponentBuilder.SetWheelsSpeed(moveSpeed);
        if (Transform.Position.X > DespawnX) Object.Destroy();
    }
}
