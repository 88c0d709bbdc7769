using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the deer and fawn models.</summary>
static class Deer
{
    static readonly Shape spots = Patterns.Dots(
        new(.32f, .36f, -.02f, .1f), new(.4f, .24f, -.34f, .1f), new(.38f, .26f, .25f, .09f), new(.2f, .44f, -.44f, .09f)).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.48f, .48f, .7f),
        LegLength = .74f,
        LegThickness = .18f,
        NeckLength = .36f,
        NeckAngle = 26,
        Tail = TailShape.Cotton,
        TailTipColour = Cream,
        BodyColour = new(0xB87840),
        BellyColour = Cream,
        FootColour = Bark,
        Pattern = [new(spots, Cream)],
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.42f, .34f, .46f),
            SnoutDrop = .34f,
            MuzzleColour = Cream,
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = 1.1f,
        },
        Extras = CreateAntlers(Cream),
    };

    internal static readonly Quadruped Fawn = Plan with { Proportions = Young, Extras = [] };

    static ExtraPart[] CreateAntlers(Colour colour) =>
    [
        CreateHorns(colour, baseRadius: .12f, tipRadius: .08f, new(.32f, .7f, -.06f), new(.6f, 1.16f, -.2f),
            new(.66f, 1.52f, -.14f), new(.56f, 1.84f, -.02f)),
        CreateHorns(colour, baseRadius: .1f, tipRadius: .07f, new(.58f, 1.14f, -.2f), new(.86f, 1.34f, -.14f),
            new(.94f, 1.56f, -.06f)),
    ];
}
