using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the mole model.</summary>
static class Mole
{
    internal static readonly Biped Plan = new()
    {
        Body = new(.48f, .5f, .44f),
        LegLength = .06f,
        LegThickness = .15f,
        ArmLength = .4f,
        ArmThickness = .18f,
        BodyColour = new(0x6E668A),
        FootColour = Pink,
        Head = new()
        {
            Size = .54f,
            SnoutSize = new(.36f, .28f, .54f),
            SnoutDrop = .16f,
            MuzzleColour = new(0x8A8298),
            CheekColour = Pink,
            NoseColour = Pink,
            EyeSize = .15f,
        },
    };
}
