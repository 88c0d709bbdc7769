namespace Mobbi.ConstructionSite;

/// <summary>Crowd reactions of the builders to the wrecking ball's swings, and to its hits on the tower.</summary>
sealed class Spectators(KeepOnWreckingActivityController site)
{
    /// <summary>Minimum speed at which the crowd admires the wrecking ball, in units per second.</summary>
    const float FastBallSpeed = 8;

    /// <summary>Speed that the wrecking ball must drop below before the crowd admires it again, in units per second.</summary>
    const float SlowBallSpeed = 3;

    /// <summary>Minimum time before the crowd can interrupt its own sound to admire the wrecking ball again, in seconds.</summary>
    const float MinAmazedInterval = 2;

    double lastAmazedClipTime;

    /// <summary>Whether the wrecking ball has been slow since its last fast swing.</summary>
    bool ballSettled;

    /// <summary>Makes the crowd admire the wrecking ball, once for each fast swing. Called in each physics step.</summary>
    /// <param name="speed">Speed of the wrecking ball, in units per second.</param>
    public void WatchBall(float speed)
    {
        ballSettled |= speed < SlowBallSpeed;
        if (speed <= FastBallSpeed) return;
        bool isQuiet = !site.crowdSfxSource.IsPlaying || Time.Now - lastAmazedClipTime > MinAmazedInterval;
        if (site.wreckTower.IsStanding && ballSettled && isQuiet) AdmireSwing();
        ballSettled = false;
    }

    void AdmireSwing()
    {
        PlaySound(site.crowdAmazedClips);
        lastAmazedClipTime = Time.Now;
        foreach (var builder in site.keepOnWreckers)
            if (builder.IsIdle()) builder.Celebrate(doVO: false);
    }

    void PlaySound(string sound)
    {
        site.crowdSfxSource.Clip = Sound.GetClip(sound);
        site.crowdSfxSource.Play();
    }

    /// <summary>Makes the builders turn to the tower in shock when the wrecking ball hits it at high speed.</summary>
    public void ReactToHit()
    {
        PlaySound(site.crowdShockedClips);
        for (int i = 0; i < site.keepOnWreckers.Length; i++)
        {
            var builder = site.keepOnWreckers[i];
            if (builder.SnapPeg is not null) continue;
            builder.TurnTo(site.wreckTower.Transform);
            builder.animator.SetTrigger(i % 2 == 1 ? "Jump" : "Freak");
        }
    }
}
