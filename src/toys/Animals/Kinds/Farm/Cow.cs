using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the cow and calf models.</summary>
static class Cow
{
    internal static readonly Shape Patches = Patterns.Dots(
        new(.75f, .35f, .4f, .5f), new(-.8f, .3f, -.05f, .52f), new(.7f, .12f, -.75f, .46f), new(-.62f, -.3f, -.9f, .34f));

    static readonly ExtraPart horns = CreateHorns(Cream, baseRadius: .15f, tipRadius: .07f,
        new(.42f, .72f, -.06f), new(.7f, .92f, -.06f), new(.84f, 1.2f, .02f));

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.72f, .7f, 1.0f),
        LegLength = .56f,
        LegThickness = .27f,
        NeckLength = .06f,
        NeckAngle = 50,
        Tail = TailShape.Tuft,
        TailTipColour = Ink,
        BodyColour = Snow,
        FootColour = Ink,
        Pattern = [new(Patches, Ink)],
        Head = new()
        {
            Size = .82f,
            SnoutSize = new(.64f, .42f, .42f),
            SnoutDrop = .42f,
            MuzzleColour = Rose,
            Nose = Nose.Holes,
            NoseColour = new(0xB8566C),
            Ear = Ear.Leaf,
            Pattern = [new(Sdf.Sphere(.58f).At(.74f, .66f, .12f), Ink)],
        },
        Extras = [horns],
    };

    internal static readonly Quadruped Calf = Plan with { Proportions = Young, Extras = [] };
}
