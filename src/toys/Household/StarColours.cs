namespace Toybox.Toys.Household;

/// <summary>One look of a <see cref="FlashingStar"/>.</summary>
/// <param name="Sparks">Fly for as long as it is on.</param>
public sealed record StarColours(Colour Lamp, Colour Star, ParticleSystem Sparks)
{
    /// <summary>With sparks of the lamp's colour around a place on a thing.</summary>
    public static StarColours Create(Transform target, Vector3 position, Colour lamp, Colour star)
    {
        var sparks = ParticleEffect.Sparkles.Instantiate(target, position).Require<ParticleSystem>();
        sparks.StartColours = [lamp, Palette.Milk];
        return new(lamp, star, sparks);
    }
}
