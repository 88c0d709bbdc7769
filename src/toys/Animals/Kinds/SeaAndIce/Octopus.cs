namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the octopus model.</summary>
static class Octopus
{
    internal static readonly TentacledBody Plan = new()
    {
        BodyColour = new(0xE8688A),
        BellyColour = new(0xFFC4CE),
        Head = new()
        {
            Size = .72f,
            SkullSize = new(1, 1.12f, .94f),
            SnoutSize = default,
            SnoutDrop = .3f,
            CheekColour = new(0xC8405E),
            Nose = Nose.None,
            SmileWidth = 1.5f,
            EyeSize = .21f,
            EyeDirection = new(.5f, -.06f, .9f),
        },
    };
}
