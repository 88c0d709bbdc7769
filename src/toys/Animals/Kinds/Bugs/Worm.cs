namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the earthworm model.</summary>
static class Worm
{
    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.22f, .22f, .21f, .17f],
        IsBeaded = true,
        HeightRatio = 1,
        BendAngles = [20, -44, 46, -40],
        NeckLength = .2f,
        BodyColour = new(0xF0A0A8),
        SecondColour = new(0xE88A96),
        Head = new()
        {
            SnoutSize = default,
            Nose = Nose.None,
            SmileWidth = 1.8f,
            Size = .32f,
            SnoutDrop = .24f,
            CheekColour = new(0xE0606E),
            EyeSize = .25f,
        },
    };
}
