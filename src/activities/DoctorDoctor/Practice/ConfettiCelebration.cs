namespace Mobbi.DoctorDoctor;

/// <summary>A shower of confetti for a patient who is done, which lasts a given time.</summary>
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

    /// <summary>What is in the air goes on falling.</summary>
    public void StopAllConfetti()
    {
        foreach (var emitter in Emitters) emitter.Stop();
    }

    public void ForceStop()
    {
        pendingStop?.Stop();
        foreach (var emitter in Emitters) emitter.Stop(clear: true);
    }
}
