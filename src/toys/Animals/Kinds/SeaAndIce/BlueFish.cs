namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the blue tropical fish model.</summary>
static class BlueFish
{
    static readonly Shape darkBack = Sdf.Sphere(.4f).At(0, .5f, -.3f).Scaled(1, 1, 1.3f);

    internal static readonly Fish Plan = new()
    {
        Body = new(.34f, .56f, .56f),
        BodyColour = Palette.Ocean,
        FinColour = Palette.Honey,
        Pattern = [new(darkBack, Palette.Night)],
    };
}
