using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the sheep and lamb models.</summary>
static class Sheep
{
    static readonly Shape fleece = CreateWool(new(.74f, .7f, .9f), 32, .3f);
    static readonly Shape woollyCap = CreateWool(new(.78f, .46f, .72f), 8, .36f).At(0, .76f, -.1f);

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.52f, .5f, .66f),
        LegLength = .42f,
        LegThickness = .16f,
        NeckLength = .05f,
        BodyColour = new(0x4A4450),
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.52f, .42f, .44f),
            NoseColour = new(0x8A7F90),
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = .95f,
        },
        Extras = [new(Joint.Body, fleece, Snow), new(Joint.Head, woollyCap, Snow)],
    };

    internal static readonly Quadruped Lamb = Plan with { Proportions = Young };
}
