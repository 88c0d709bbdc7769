namespace Toybox;

/// <summary>Creates particles with random properties, within the ranges from the settings.</summary>
static class ParticleFactory
{
    /// <summary>Creates a particle with random properties.</summary>
    /// <param name="origin">Position of the emission shape, in world space.</param>
    public static Particle Create(ParticleSettings settings, Vector3 origin, ref CosmeticRandom random)
    {
        // Changing the order of these random numbers would change the look of all effects.
        var (position, unitVelocity) = PickStart(settings, origin, ref random);
        float speed = random.NextInRange(settings.Speed) * settings.SpeedFactor;
        float colourChoice = random.NextFloat();
        float sizeScale = settings.SimulatesInWorld ? GetWorldScale(settings) : 1;
        return new()
        {
            Position = position,
            Velocity = unitVelocity * speed,
            Size = random.NextInRange(settings.Size) * settings.SizeFactor * sizeScale,
            Rotation = random.NextInRange(settings.StartRotation),
            RotationSpeed = random.NextInRange(settings.RotationSpeed),
            Lifetime = random.NextInRange(settings.Lifetime),
            Seed = random.NextSeed(),
            Colour = GetStartColour(settings, colourChoice),
        };
    }

    // Returns a random point of the emission shape and the velocity at a speed of 1, both in the space in which the particles move.
    static (Vector3 Position, Vector3 UnitVelocity) PickStart(ParticleSettings settings, Vector3 origin, ref CosmeticRandom random)
    {
        var (position, direction, isInWorld) = settings.Shape.PickPoint(ref random);
        if (isInWorld == settings.SimulatesInWorld) return (position, direction);
        var transform = settings.Transform;
        if (isInWorld) return (transform.PointFromWorld(position), transform.DirectionFromWorld(direction));
        var offset = Vector3.TransformNormal(position, transform.LocalToWorld);
        return (offset + origin, transform.DirectionToWorld(direction) * GetWorldScale(settings));
    }

    static float GetWorldScale(ParticleSettings settings) => MathF.Abs(settings.Transform.Scale.X);

    static RgbaColour GetStartColour(ParticleSettings settings, float choice)
    {
        var choices = settings.StartColourChoices;
        if (choices.Count > 0) return choices[(int)(choice * choices.Count)];
        return RgbaColour.Lerp(settings.StartColourRange.From, settings.StartColourRange.To, choice);
    }
}
