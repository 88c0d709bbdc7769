using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the squirrel model.</summary>
static class Squirrel
{
    static readonly Shape cheeks = Sdf.Sphere(.36f).At(.52f, -.3f, .46f).Mirrored();

    internal static readonly Biped Plan = new()
    {
        Body = new(.38f, .44f, .36f),
        LegLength = .14f,
        LegThickness = .15f,
        ArmLength = .42f,
        ArmThickness = .1f,
        Tail = TailShape.Plume,
        TailTipColour = new(0xEDB070),
        BodyColour = new(0xC0682E),
        BellyColour = Cream,
        Head = new()
        {
            Size = .52f,
            SnoutSize = new(.36f, .26f, .28f),
            SnoutDrop = .3f,
            ExtraShape = cheeks,
            MuzzleColour = Cream,
            HasTeeth = true,
            EyeSize = .2f,
            Ear = Ear.Pointed with { Direction = new(.58f, .8f, 0), Lean = new(0, 0, -26) },
            EarSize = .8f,
        },
    };
}
