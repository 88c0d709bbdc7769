namespace Toybox;

/// <summary>Moves particles by one time step, with gravity, drag and turbulence.</summary>
readonly struct ParticleMotion
{
    readonly float seconds;
    readonly Vector3 velocityChange;
    readonly float dragFactor;
    readonly float wanderDistance;

    public ParticleMotion(ParticleSettings settings, float seconds)
    {
        this.seconds = seconds;
        // In a scene with smaller toys, gravity is reduced as well, so that the particles take the same time for a smaller arc.
        float unit = settings.SimulatesInWorld ? settings.Transform.UnitScale : 1;
        velocityChange = new(0, -settings.Gravity * unit * seconds, 0);
        if (!settings.SimulatesInWorld) velocityChange = settings.Transform.DirectionFromWorld(velocityChange);
        dragFactor = MathF.Max(1 - settings.Drag * seconds, 0);
        wanderDistance = MathF.Max(settings.Wander, 0) * unit * seconds;
    }

    /// <summary>Moves and rotates a particle by one time step.</summary>
    public void Move(ref Particle particle)
    {
        particle.Velocity = (particle.Velocity + velocityChange) * dragFactor;
        particle.Position += particle.Velocity * seconds;
        if (wanderDistance != 0) particle.Position += wanderDistance * GetWanderDirection(particle);
        particle.Rotation += particle.RotationSpeed * seconds;
    }

    // Returns a direction that changes smoothly, and differently for each particle. Particles wander less up and down than to the sides.
    static Vector3 GetWanderDirection(in Particle particle)
    {
        const float RadiansPerSecond = 2.1f;
        const int PhaseCount = 1024;
        float phase = particle.Age * RadiansPerSecond + particle.Seed % PhaseCount;
        return new(MathF.Sin(phase), MathF.Sin(phase * .7f + 2) * .4f, MathF.Cos(phase * .9f));
    }
}
