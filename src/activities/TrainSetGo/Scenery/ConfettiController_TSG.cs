using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Component that plays confetti from three sides, with cheers, when the figures have completed a station's activity.</summary>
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
