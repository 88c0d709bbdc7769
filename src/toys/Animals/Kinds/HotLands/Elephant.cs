using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the adult and young elephant models.</summary>
static class Elephant
{
    static readonly Shape trunk = Sdf.CapsuleChain(radius: .34f, endRadius: .2f, new(0, -.24f, .96f),
        new(0, -.72f, 1.26f), new(0, -1.1f, 1.4f), new(0, -1.24f, 1.66f), new(0, -1.08f, 1.88f));

    static readonly ExtraPart tusks = CreateHorns(Cream, baseRadius: .13f, tipRadius: .05f,
        new(.42f, -.4f, .78f), new(.54f, -.66f, 1.06f), new(.52f, -.66f, 1.38f));

    internal static readonly Quadruped Plan = new()
    {
        Proportions = AdultOfSize(1.12f),
        Body = new(.98f, .92f, 1.14f),
        LegLength = .66f,
        LegThickness = .38f,
        NeckLength = .06f,
        NeckAngle = 60,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x55677C),
        BodyColour = Grey,
        FootColour = new(0xD9DEE4),
        Head = new()
        {
            Size = 1.06f,
            SnoutSize = new(.36f, .32f, .3f),
            HasChin = false,
            ExtraShape = trunk,
            CheekColour = new(0xE8A0B0),
            Nose = Nose.None,
            SmileWidth = 0,
            EyeSize = .16f,
            EyeDirection = new(.6f, .06f, .86f),
            Ear = Ear.Fan,
            InnerEarColour = new(0xE0AAB8),
        },
        Extras = [tusks],
    };

    internal static readonly Quadruped Calf = Plan with { Proportions = Young, Extras = [] };
}
