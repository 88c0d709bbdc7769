namespace Toybox;

/// <summary>
/// Adds particles to a sprite batch as textured quads: billboards that face the camera, quads flat on the ground, or quads stretched along
/// their velocity.
/// </summary>
readonly ref struct ParticleQuads(ParticleSettings settings, SpriteBatch batch)
{
    readonly Matrix4x4 toWorld = settings.Transform.LocalToWorld;
    readonly float scale = settings.SimulatesInWorld ? 1 : settings.Transform.Scale.X;

    /// <summary>Adds a particle to the batch, unless it is too small to be visible.</summary>
    public void Add(in Particle particle)
    {
        float size = settings.SizeOf(particle) * scale;
        if (size < ParticleSystem.MinVisibleSize) return;
        var position = settings.SimulatesInWorld ? particle.Position : Vector3.Transform(particle.Position, toWorld);
        var (right, up) = settings.IsStretched(particle)
            ? StretchAlong(particle.Velocity, position, size)
            : Rotate(particle.Rotation, size);
        batch.AddQuad(position - (right + up) / 2, right, up, settings.ColourOf(particle), TextureArea.Whole);
    }

    (Vector3 Right, Vector3 Up) Rotate(float degrees, float size)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var (across, along) = settings.LiesFlat ? (Vector3.UnitX, Vector3.UnitZ) : (batch.Camera.Right, batch.Camera.Up);
        return ((across * cos + along * sin) * size, (along * cos - across * sin) * size);
    }

    (Vector3 Right, Vector3 Up) StretchAlong(Vector3 velocity, Vector3 position, float size)
    {
        var direction = Vector3.Normalize(velocity);
        var across = Vector3.Normalize(Vector3.Cross(direction, batch.Camera.DirectionTo(position)));
        return (across * size, direction * (size + settings.Stretch * velocity.Length()));
    }
}
