using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Confetti with cheers and fireworks, shown when a mission is complete.</summary>
public sealed class ConfettiController : CelebrationConfetti
{
    public override void RevealConfetti()
    {
        base.RevealConfetti();
        if (!isActiveScene) return;
        Sound.RaiseEvent(AudioId.KidsCheer, Transform);
        Sound.RaiseEvent(AudioId.FireWorksLong, Transform);
    }
}
