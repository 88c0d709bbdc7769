using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Celebrates a completed helicopter mission with confetti, cheers and fireworks.</summary>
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
