namespace Mobbi.RacingCars;

/// <summary>Random car that drives past the garage and is destroyed off-screen. Honks and wobbles when tapped.</summary>
public sealed class BackgroundCar_BYRC : AbstractTappable
{
    /// <summary>X coordinate off-screen beyond which the car is destroyed.</summary>
    const float DespawnX = 20;

    public CarComponentBuilder carComponentBuilder = null!;

    float moveSpeed = 10;

    protected override void OnCreated()
    {
        base.OnCreated();
        carComponentBuilder.RandomCar();
        // Only the car as a whole receives touches.
        CarComponent[] parts = [carComponentBuilder.Body, carComponentBuilder.Wheels, carComponentBuilder.Character];
        foreach (var part in parts) part.Object.DisableColliders();
        Transform.LocalEulerAngles = new(0, 90, 0);
        moveSpeed = GameRandom.Range(7, 18f);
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
