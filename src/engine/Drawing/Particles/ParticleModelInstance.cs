namespace Toybox;

/// <summary>Transform and colour of a particle that is drawn as a 3D model.</summary>
readonly record struct ParticleModelInstance(Matrix4x4 ToWorld, RgbaColour Colour)
{
    /// <summary>Returns the transform and colour of a particle. Null if the particle is too small to be visible.</summary>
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

    // Returns the rotation of a particle that rocks from side to side or, if the rocking angle is null, tumbles about a random axis.
    static Matrix4x4 RotationOf(in Particle particle, float? rockingDegrees)
    {
        if (rockingDegrees is not { } angle)
        {
            var tumblingAxis = new CosmeticRandom(particle.Seed).NextDirection();
            return Matrix4x4.CreateFromAxisAngle(tumblingAxis, float.DegreesToRadians(particle.Rotation));
        }
        float phase = particle.Age * 2.6f + particle.Seed % 64;
        var rocking = Angle.Euler(0, MathF.Cos(phase * .8f) * angle, MathF.Sin(phase) * angle + particle.Rotation);
        return Matrix4x4.CreateFromQuaternion(rocking);
    }
}
