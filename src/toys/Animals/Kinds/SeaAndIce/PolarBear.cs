using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the adult and young polar bear models.</summary>
static class PolarBear
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.76f, .72f, .98f),
        LegLength = .46f,
        LegThickness = .32f,
        NeckLength = .08f,
        NeckAngle = 62,
        BodyColour = Snow,
        Head = new()
        {
            Size = .82f,
            SnoutSize = new(.44f, .34f, .42f),
            SnoutDrop = .3f,
            CheekColour = Rose,
            Ear = Ear.Round,
            EarSize = .72f,
            InnerEarColour = new(0xD8C8BE),
        },
    };

    internal static readonly Quadruped Cub = Plan with { Proportions = Young };
}
