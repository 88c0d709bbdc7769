using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the rabbit model.</summary>
static class Rabbit
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.42f, .44f, .48f),
        LegLength = .2f,
        LegThickness = .15f,
        HaunchRadius = .26f,
        Tail = TailShape.Cotton,
        TailTipColour = Snow,
        BodyColour = new(0xC9A27C),
        BellyColour = Cream,
        FootColour = Cream,
        Head = new()
        {
            Size = .6f,
            SnoutSize = new(.42f, .28f, .22f),
            SnoutDrop = .34f,
            MuzzleColour = Cream,
            CheekColour = Pink,
            NoseColour = Pink,
            Ear = Ear.Long,
            EarSize = .95f,
        },
    };
}
