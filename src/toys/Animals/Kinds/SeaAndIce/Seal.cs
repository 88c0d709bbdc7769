using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the seal model.</summary>
static class Seal
{
    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.5f, .44f, .3f, .16f],
        HeightRatio = .94f,
        FlipperLength = .5f,
        NeckLength = .26f,
        BodyColour = new(0x8FA0B4),
        BellyColour = new(0xDDE4EA),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.5f, .32f, .26f),
            SnoutDrop = .28f,
            MuzzleColour = new(0xDDE4EA),
            NoseColour = Ink,
            EyeSize = .22f,
        },
    };
}
