namespace Mobbi.RacingCars;

/// <summary>Puddle that splashes water onto the screen when a car drives through it.</summary>
public sealed class WaterPuddle_GPRX : Obstacle_GPRX
{
    public Colour splashColor = Palette.Milk;
    public float jumpPower = .5f;
    public ParticleSystem splashParticles = null!;

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        splashParticles.Play();
        SceneController_GPRX.Instance.TriggerPuddleHit(splashColor, jumpPower);
    }
}
