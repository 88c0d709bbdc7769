using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the hippopotamus model.</summary>
static class Hippo
{
    static readonly Shape teeth = Sdf.Box(.11f, .13f, .09f, cornerRadius: .07f).At(.36f, -.66f, 1.14f).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.88f, .8f, 1.02f),
        LegLength = .34f,
        LegThickness = .3f,
        NeckLength = .02f,
        NeckAngle = 64,
        BodyColour = new(0xA892B4),
        BellyColour = new(0xE8C0CC),
        FootColour = new(0x846E94),
        Head = new()
        {
            Size = .8f,
            SkullSize = new(1, .88f, .94f),
            SnoutSize = new(.86f, .58f, .56f),
            SnoutDrop = .4f,
            MuzzleColour = new(0xD0A8C0),
            Nose = Nose.Holes,
            NoseColour = new(0x84608A),
            EyeDirection = new(.54f, .42f, .74f),
            Ear = Ear.Small,
            EarSize = 1,
        },
        Extras = [new(Joint.Head, teeth, Snow)],
    };
}
