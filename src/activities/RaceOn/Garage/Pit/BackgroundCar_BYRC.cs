namespace Mobbi.RacingCars;

/// <summary>Any car that races past, and is gone beyond the picture.</summary>
public sealed class BackgroundCar_BYRC : Component
{
    const float GoneAt = 20;

    public CarComponentBuilder carComponentBuilder = null!;

    float moveSpeed = 10;

    protected override void OnCreated()
    {
        carComponentBuilder.RandomCar();
        Transform.LocalAngles = new(0, 90, 0);
        moveSpeed = Chance.Between(7, 18f);
    }

    protected override void OnUpdate()
    {
        Transform.Position += new Vector3(Time.Delta * moveSpeed, 0, 0);
        carComponentBuilder.SetWheelsSpeed(moveSpeed);
        if (Transform.Position.X > GoneAt) Object.Destroy();
    }
}
