namespace Toybox;

/// <summary>Creates particles with random properties, within the ranges from the settings.</summary>
static class ParticleFactory
{
    /// <summary>Creates a particle with random properties.</summary>
    /// <param name="origin">Position of the emission shape, in world space.</param>
    public static Particle Create(ParticleSettings settings, Vector3 origin, ref CosmeticRandom random)
    {
        var (position, direction, isInWorld) = settings.Shape.PickPoint(ref random);
        float speed = random.NextInRange(settings.Speed) * settings.SpeedFactor;
        var transform = settings.Transform;
        float scale = MathF.Abs(transform.Scale.X);
        if (settings.SimulatesInWorld && !isInWorld)
        {
            position = Vector3.TransformNormal(position, transform.LocalToWorld) + origin;
            direction = transform.DirectionToWorld(direction) * scale;
        }
        else if (!settings.SimulatesInWorld && isInWorld)
        {
            position = transform.PointFromWorld(position);
            direction = transform.DirectionFromWorld(direction);
        }
        float colourChoice = random.NextFloat();
        // Changing the order of these random numbers would change the look of all effects.
        return new()
        {
            Position = position,
            Velocity = direction * speed,
            Size = random.NextInRange(settings.Size) * settings.SizeFactor * (settings.SimulatesInWorld ? scale : 1),
            Rotation = random.NextInRange(settings.StartRotation),
            RotationSpeed = random.NextInRange(settings.RotationSpeed),
            Lifetime = random.NextInRange(settings.Lifetime),
            Seed = random.NextSeed(),
            Colour = GetStartColour(settings, colourChoice),
        };
    }

    static RgbaColour GetStartColour(ParticleSettings settings, float choice)
    {
        var choices = settings.StartColourChoices;
        if (choices.Count > 0) return choices[(int)(choice * choices.Count)];
        return RgbaColour.Lerp(settings.StartColourRange.From, settings.StartColourRange.To, choice);
    }
}
