namespace Mobbi.Cars;

/// <summary>Bucket of soapy water in the car wash. When tapped, it bounces and spills foam.</summary>
public sealed class CarWashBucket : AbstractTappable
{
    public ParticleSystem tapParticle = null!;

    public void TapAnimation() => Object.TriggerAnimation("Bounce");

    public void PlaySudParticles() => tapParticle.Play();

    protected override void HandleTap()
    {
        PlaySudParticles();
        TapAnimation();
    }
}
