using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Full to the brim.</summary>
public class Bucket_TWSH : AbstractTappable
{
    public ParticleSystem waterParticle = null!;

    public void Splash()
    {
        Sound.Restart(SFX.tsg_bucket_ontap, Transform);
        waterParticle.Play();
        Object.Animate("Wobble");
    }

    // The wash hears of the tap, and lets it splash.
    protected override void HandleTap() { }
}
