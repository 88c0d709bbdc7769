using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Confetti for a mission that is done, with cheers and fireworks.</summary>
public sealed class ConfettiController : CelebrationConfetti
{
    public override void RevealConfetti()
    {
        base.RevealConfetti();
        if (!isActiveScene) return;
        Sound.Fire(AudioId.KidsCheer, Transform);
        Sound.Fire(AudioId.FireWorksLong, Transform);
    }
}
