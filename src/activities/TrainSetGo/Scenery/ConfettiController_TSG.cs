using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A shower of paper from three sides, with cheers, when a job is done.</summary>
public class ConfettiController_TSG : Component
{
    public ParticleSystem confettiLeft = null!, confettiCenter = null!, confettiRight = null!;

    ParticleSystem[] All => [confettiLeft!, confettiCenter!, confettiRight!];

    public void RevealConfetti()
    {
        PlaySound(SFX.rem_fireworks_mixed);
        PlaySound(SFX.rem_kids_cheer);
        PlayAllConfetti();
    }

    public void PlayAllConfetti()
    {
        foreach (var confetti in All)
        {
            confetti.Object.IsActive = true;
            confetti.Play();
        }
    }

    public void StopAllConfetti()
    {
        foreach (var confetti in All)
        {
            confetti.Stop();
            confetti.Object.IsActive = false;
        }
    }

    protected override void OnCreated() => StopAllConfetti();
}
