namespace Mobbi.Cars;

/// <summary>Full of suds, which spill over when it is tapped.</summary>
public sealed class CarWashBucket : AbstractTappable
{
    public ParticleSystem tapParticle = null!;

    public void TapAnimation() => Object.Animate("Bounce");

    public void PlaySudParticles() => tapParticle.Play();

    protected override void HandleTap()
    {
        PlaySudParticles();
        TapAnimation();
    }
}
