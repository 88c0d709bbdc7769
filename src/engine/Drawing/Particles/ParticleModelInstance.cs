namespace Toybox;

/// <summary>World matrix and colour of a particle that is drawn as a 3D model.</summary>
readonly record struct ParticleModelInstance(Matrix4x4 ToWorld, RgbaColour Colour)
{
    /// <summary>Returns the world matrix and colour of a particle, or null if it is too small to be visible.</summary>
    public static ParticleModelInstance? Create(ParticleSettings settings, in Particle particle)
    {
        float size = settings.SizeOf(particle);
        if (size < ParticleSystem.MinVisibleSize) return null;
        bool isStretched = settings.IsStretched(particle);
        float length = isStretched ? size + settings.Stretch * particle.Velocity.Length() : size;
        var rotation = isStretched ? RotationAlong(particle.Velocity) : RotationOf(particle, settings.RockingDegrees);
        var toWorld = Matrix4x4.CreateScale(size, length, size) * rotation;
        toWorld.Translation = particle.Position;
        if (!settings.SimulatesInWorld) toWorld *= settings.Transform.LocalToWorld;
        return new(toWorld, settings.ColourOf(particle));
    }

    static Matrix4x4 RotationAlong(Vector3 velocity) =>
        Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateFromQuaternion(Angle.LookRotation(velocity));

    static Matrix4x4 RotationOf(in Particle particle, float? rockingDegrees) =>
        rockingDegrees is { } angle ? RockingRotationOf(particle, angle) : TumblingRotationOf(particle);

    // Returns the rotation of a particle that tumbles about a random axis.
    static Matrix4x4 TumblingRotationOf(in Particle particle)
    {
        var axis = new CosmeticRandom(particle.Seed).NextDirection();
        return Matrix4x4.CreateFromAxisAngle(axis, float.DegreesToRadians(particle.Rotation));
    }

    // Returns the rotation of a particle that rocks from side to side.
    static Matrix4x4 RockingRotationOf(in Particle particle, float angle)
    {
        const float RadiansPerSecond = 2.6f;
        const int PhaseCount = 64;
        float phase = particle.Age * RadiansPerSecond + particle.Seed % PhaseCount;
        var rocking = Angle.Euler(0, MathF.Cos(phase * .8f) * angle, MathF.Sin(phase) * angle + particle.Rotation);
        return Matrix4x4.CreateFromQuaternion(rocking);
    }
}
