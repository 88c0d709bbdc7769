namespace Mobbi.DoctorDoctor;

/// <summary>Timed confetti shower that celebrates a cured patient.</summary>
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

    /// <summary>Stops the confetti shower. Airborne confetti continues to fall.</summary>
    public void StopAllConfetti()
    {
        foreach (var emitter in Emitters) emitter.Stop();
    }

    /// <summary>Stops the confetti shower immediately, and removes all confetti.</summary>
    public void ForceStop()
    {
        pendingStop?.Stop();
        foreach (var emitter in Emitters) emitter.Stop(clear: true);
    }
}
