using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the mouse model.</summary>
static class Mouse
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.34f, .34f, .42f),
        LegLength = .12f,
        LegThickness = .1f,
        Tail = TailShape.Slim with { TipRegion = TailShape.Everywhere },
        TailTipColour = Pink,
        BodyColour = new(0xB4B0BC),
        BellyColour = Snow,
        FootColour = Pink,
        Head = new()
        {
            Size = .48f,
            SnoutSize = new(.34f, .28f, .42f),
            SnoutDrop = .26f,
            NoseColour = Pink,
            EyeSize = .2f,
            Ear = Ear.Round,
            EarSize = 1.5f,
        },
    };
}
