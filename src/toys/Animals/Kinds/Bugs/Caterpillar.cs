namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the caterpillar model.</summary>
static class Caterpillar
{
    internal static readonly SerpentineBody Plan = new()
    {
        SegmentRadii = [.38f, .36f, .33f, .27f],
        IsBeaded = true,
        HeightRatio = 1,
        BodyColour = Palette.Lime,
        SecondColour = Palette.Honey,
        Head = new()
        {
            SnoutSize = default,
            Nose = Nose.None,
            SmileWidth = 1.8f,
            Size = .5f,
            SnoutDrop = .26f,
            CheekColour = new(0xF0A070),
            EyeSize = .21f,
            Ear = Ear.Horse with { Direction = new(.4f, .88f, .1f), Lean = new(0, 0, -16) },
            EarSize = .9f,
            InnerEarColour = Palette.Poppy,
        },
    };
}
