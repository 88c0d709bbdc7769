namespace Mobbi.DoctorDoctor;

/// <summary>Confetti shower for a cured patient, with a limited duration.</summary>
sealed class ConfettiCelebration : CelebrationConfetti
{
    Coroutine? pendingStop;

    public bool IsShowering => pendingStop is { IsRunning: true };

    ParticleSystem[] Emitters => [confettiLeft, confettiCenter, confettiRight];

    public void SetConfettiPosition() => HandleOnTransitionComplete();

    public void PlayAllConfetti(float duration)
    {
        if (!isActiveScene) return;
        foreach (var emitter in Emitters) emitter.Duration = duration;
        RevealConfetti();
        After(ref pendingStop, duration, StopAllConfetti);
    }

    /// <summary>Stops the shower. Confetti in the air continues to fall.</summary>
    public void StopAllConfetti()
    {
        foreach (var emitter in Emitters) emitter.Stop();
    }

    /// <summary>Stops the shower and removes all confetti.</summary>
    public void ForceStop()
    {
        pendingStop?.Stop();
        foreach (var emitter in Emitters) emitter.Stop(clear: true);
    }
}
