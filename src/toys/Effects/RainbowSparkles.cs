namespace Toybox.Toys.Effects;

/// <summary>Particle systems for the stars and glitter of a <see cref="RainbowTrail"/>.</summary>
sealed class RainbowSparkles
{
    readonly ParticleSystem stars;
    readonly ParticleSystem glitter;

    /// <summary>Adds the particle systems. Call <see cref="Start"/> to begin emitting particles.</summary>
    /// <param name="length">Length of the trail, in local units.</param>
    /// <param name="width">Width of the trail, in local units.</param>
    public RainbowSparkles(SceneObject parent, float length, float width)
    {
        stars = Add(FireworkEffects.Star, Palette.Honey);
        glitter = Add(FireworkEffects.Twinkle, RgbaColour.White);

        ParticleSystem Add(Texture texture, RgbaColour colour) =>
            parent.AddChild("Sparkles", angles: new(0, -90, 0)).Add<ParticleSystem>(particles =>
            {
                particles.Texture = texture;
                particles.StartColourChoices = [colour];
                particles.SimulatesInWorld = false;
                particles.PlaysOnStart = false;
                particles.Rate = 6;
                particles.Shape = EmissionShape.Cone(14, width * .5f);
                particles.Speed = (length * .4f, length * .65f);
                particles.Size = (width * .18f, width * .36f);
                particles.Lifetime = (.9f, 1.3f);
                particles.RotationSpeed = (-180, 180);
                particles.SizeOverLife = KeyframeCurve.Linear((0, 0), (.2f, 1), (.7f, 1), (1, 0));
                particles.SortingOrder = 1;
            });
    }

    /// <summary>Starts emitting stars and glitter.</summary>
    /// <param name="glitterRate">Glitter particles per second.</param>
    public void Start(float glitterRate)
    {
        glitter.Rate = glitterRate;
        stars.Play();
        glitter.Play();
    }

    /// <summary>Stops emitting particles. Existing ones fade out.</summary>
    public void Stop()
    {
        stars.Stop();
        glitter.Stop();
    }

    /// <summary>Stops emitting particles and removes existing ones immediately.</summary>
    public void Clear()
    {
        stars.Stop(clear: true);
        glitter.Stop(clear: true);
    }
}
