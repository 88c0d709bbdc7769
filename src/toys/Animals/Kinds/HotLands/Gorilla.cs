namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the gorilla model.</summary>
static class Gorilla
{
    static readonly Colour skin = new(0x9E94A6);

    internal static readonly Biped Plan = new()
    {
        Body = new(.82f, .8f, .66f),
        ShoulderTaper = .92f,
        LegLength = .26f,
        LegThickness = .27f,
        ArmLength = 1.02f,
        ArmThickness = .27f,
        BodyColour = new(0x4E4A5A),
        BellyColour = new(0x8E8698),
        FootColour = new(0x6E687A),
        Head = new()
        {
            Size = .74f,
            SnoutSize = new(.6f, .4f, .34f),
            SnoutDrop = .36f,
            ExtraShape = Sdf.Ellipsoid(.5f, .44f, .54f).At(0, .72f, -.16f),
            MuzzleColour = skin,
            Nose = Nose.Holes,
            NoseColour = new(0x4A4456),
            Ear = Ear.Round with { Direction = new(1, .04f, -.05f), Lean = new(0, 0, -84) },
            EarSize = .62f,
            InnerEarColour = skin,
            Pattern = [new(Sdf.Sphere(.44f).At(.36f, .12f, .82f).Mirrored(), skin)],
        },
    };
}
