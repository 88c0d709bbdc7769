using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Confetti with cheers and fireworks, at the end of a mission.</summary>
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
