using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Confetti and cheers for a completed station activity. The confetti comes from three cannons.</summary>
public class ConfettiController_TSG : CelebrationConfetti
{
    public override void RevealConfetti()
    {
        PlaySound(SFX.rem_fireworks_mixed);
        PlaySound(SFX.rem_kids_cheer);
        PlayAllConfetti();
    }

    public void PlayAllConfetti() => base.RevealConfetti();

    public void StopAllConfetti() => HandleOnTransitionAway();
}
