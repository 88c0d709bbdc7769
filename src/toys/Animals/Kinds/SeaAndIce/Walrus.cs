using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the walrus model: a large seal with tusks.</summary>
static class Walrus
{
    static readonly Shape tusks = Sdf.Capsule(new(.24f, -.62f, 1.00f), new(.27f, -1.24f, 1.04f), radius: .11f, endRadius: .06f).Mirrored();

    internal static readonly SerpentineBody Plan = Seal.Plan with
    {
        SegmentRadii = [.66f, .58f, .42f, .22f],
        NeckLength = .28f,
        BodyColour = new(0xA8765C),
        BellyColour = new(0xC99A7C),
        Head = Seal.Plan.Head with { Size = .68f, SnoutSize = new(.64f, .42f, .34f), MuzzleColour = new(0xDDBEA4), EyeSize = .17f },
        Extras = [new(Joint.Head, tusks, Snow)],
    };
}
