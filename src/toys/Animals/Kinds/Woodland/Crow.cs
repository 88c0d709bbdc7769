namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the crow model.</summary>
static class Crow
{
    internal static readonly Bird Plan = new()
    {
        Body = new(.42f, .42f, .5f),
        TailEnd = new(0, .06f, -.78f),
        BodyColour = new(0x3A3A4A),
        BeakColour = new(0xE8A030),
        Head = new()
        {
            Size = .44f,
            EyeSize = .21f,
            Pattern = [new(Sdf.Sphere(.3f).At(.54f, .1f, .84f).Mirrored(), new Colour(0x8A8AA0))],
        },
    };
}
