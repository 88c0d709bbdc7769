using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the pug and white pug models.</summary>
static class Pug
{
    static readonly Colour maskColour = new(0x4A3C3C);

    static readonly Shape eyePatches = Sdf.Sphere(.31f).At(.52f, .1f, .8f).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.5f, .48f, .58f),
        LegLength = .3f,
        LegThickness = .19f,
        Tail = TailShape.Curl,
        BodyColour = new(0xE6C79C),
        Head = new()
        {
            Size = .72f,
            SnoutSize = new(.5f, .34f, .22f),
            SnoutDrop = .28f,
            MuzzleColour = maskColour,
            NoseColour = new(0x231A1C),
            EyeSize = .21f,
            EyeDirection = new(.58f, .12f, .82f),
            Ear = Ear.Floppy with { Direction = new(.72f, .66f, .2f), Lean = new(-34, 0, 30), TipOffset = default },
            EarSize = .54f,
            EarColour = maskColour,
            Pattern = [new(eyePatches, maskColour)],
        },
    };

    internal static readonly Quadruped White = Plan with { BodyColour = Snow };
}
