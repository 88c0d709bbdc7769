using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A bucket full of water, which splashes when it is tapped.</summary>
public class Bucket_TWSH : AbstractTappable
{
    public ParticleSystem waterParticle = null!;

    public void Splash()
    {
        Sound.Restart(SFX.tsg_bucket_ontap, Transform);
        waterParticle.Play();
        Object.Animate("Wobble");
    }

    // The controller of the wash handles the tap, and calls Splash.
    protected override void HandleTap() { }
}
