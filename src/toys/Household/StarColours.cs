namespace Toybox.Toys.Household;

/// <summary>Colour scheme for a <see cref="FlashingStar"/>.</summary>
/// <param name="Sparks">Particle system that is active while the star flashes in these colours.</param>
public sealed record StarColours(Colour Lamp, Colour Star, ParticleSystem Sparks)
{
    /// <summary>Creates a colour scheme for a flashing star, with sparks in the colour of the lamp and in white.</summary>
    /// <param name="target">Parent transform of the sparks.</param>
    /// <param name="position">Local position of the sparks.</param>
    public static StarColours Create(Transform target, Vector3 position, Colour lamp, Colour star)
    {
        var sparks = ParticleEffect.Sparkles.Instantiate(target, position).Require<ParticleSystem>();
        sparks.StartColourChoices = [lamp, Palette.Milk];
        return new(lamp, star, sparks);
    }
}
