using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Bucket of water that splashes when tapped.</summary>
public class Bucket_TWSH : AbstractTappable
{
    public ParticleSystem waterParticle = null!;

    public void Splash()
    {
        Sound.Restart(SFX.tsg_bucket_ontap, Transform);
        waterParticle.Play();
        Object.TriggerAnimation("Wobble");
    }

    // Does nothing, because the controller of the train wash handles the tap and calls Splash.
    protected override void HandleTap() { }
}
