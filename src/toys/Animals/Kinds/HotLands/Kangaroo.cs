using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the kangaroo model, with a joey in its pouch.</summary>
static class Kangaroo
{
    static readonly Colour fur = new(0xC98A54);

    static readonly Shape pouch = Sdf.Ellipsoid(.42f, .34f, .34f).At(0, .36f, .26f)
        .IntersectedWith(blendDistance: .05f, Sdf.Below(.56f));

    internal static readonly Biped Plan = new()
    {
        Body = new(.54f, .7f, .5f),
        ShoulderTaper = .56f,
        LegLength = .34f,
        LegThickness = .22f,
        FootLength = 2.3f,
        ArmLength = .44f,
        ArmThickness = .11f,
        Tail = TailShape.Tapered,
        BodyColour = fur,
        BellyColour = Cream,
        Head = new()
        {
            Size = .58f,
            SnoutSize = new(.42f, .34f, .48f),
            SnoutDrop = .32f,
            MuzzleColour = Cream,
            EyeSize = .2f,
            Ear = Ear.Long with { TipOffset = default },
            EarSize = .7f,
        },
        Extras = [new(Joint.Body, pouch, fur), new(Joint.Body, Joey.Draw)],
    };
}
