namespace Toybox;

/// <summary>Particle emitter: spawns particles at a constant rate, along the path of a moving object, and in bursts.</summary>
struct ParticleEmitter
{
    // Time since the start of the current cycle, in seconds. Negative during the delay.
    float cycleTime;

    // Number of particles that are due for emission, including a fraction from the last frame.
    float dueCount;

    Vector3 lastPosition;
    CosmeticRandom random;

    /// <summary>Sets the random seed for all subsequent particles.</summary>
    public void Seed(uint seed) => random = new(seed);

    /// <summary>
    /// Restarts the emission, beginning with the delay from the settings. A non-looping system whose <see cref="ParticleSettings.Rate"/> is
    /// not 0 emits at least one particle, regardless of its duration.
    /// </summary>
    public void Restart(ParticleSettings settings)
    {
        cycleTime = -settings.Delay;
        bool startsWithParticle = !settings.Loops && settings.Rate != 0;
        dueCount = startsWithParticle ? 1 : 0;
        lastPosition = settings.Transform.Position;
    }

    /// <summary>Skips the delay from the settings, so that the first emission cycle starts immediately.</summary>
    public void SkipDelay() => cycleTime = 0;

    /// <summary>Advances the time and emits all particles that are due.</summary>
    /// <returns>False once a non-looping system has finished emitting.</returns>
    public bool Advance(ParticleSettings settings, float seconds, ref ParticleBuffer particles)
    {
        float previousTime = cycleTime;
        var position = settings.Transform.Position;
        cycleTime += seconds;
        if (cycleTime >= 0) EmitContinuously(settings, position, seconds, ref particles);
        lastPosition = position;
        EmitBursts(settings, previousTime, MathF.Min(cycleTime, settings.Duration), ref particles);
        if (cycleTime < settings.Duration) return true;
        if (!settings.Loops) return false;
        cycleTime %= settings.Duration;
        EmitBursts(settings, 0, cycleTime, ref particles);
        return true;
    }

    /// <summary>Emits a single particle, unless the maximum number of particles is reached.</summary>
    /// <param name="origin">Position of the emission shape, in world space.</param>
    public void Emit(ParticleSettings settings, Vector3 origin, ref ParticleBuffer particles)
    {
        if (particles.Count < settings.MaxParticles)
            particles.Add(ParticleFactory.Create(settings, origin, ref random), settings.MaxParticles);
    }

    void EmitContinuously(ParticleSettings settings, Vector3 position, float seconds, ref ParticleBuffer particles)
    {
        float dueForDistance = Vector3.Distance(position, lastPosition) / settings.Transform.UnitScale * settings.RateOverDistance;
        dueCount += settings.Rate * seconds + dueForDistance;
        int newCount = (int)dueCount;
        dueCount -= newCount;
        // While the object moves, new particles are distributed along its path since the last frame.
        for (int i = 1; i <= newCount; i++)
        {
            var origin = dueForDistance > 0 ? Vector3.Lerp(lastPosition, position, i / (float)newCount) : position;
            Emit(settings, origin, ref particles);
        }
    }

    void EmitBursts(ParticleSettings settings, float startTime, float endTime, ref ParticleBuffer particles)
    {
        foreach (var burst in settings.Bursts)
        {
            if (burst.Delay < startTime || burst.Delay >= endTime) continue;
            for (int i = 0; i < burst.Count; i++) Emit(settings, settings.Transform.Position, ref particles);
        }
    }
}
