using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the meerkat model.</summary>
static class Meerkat
{
    internal static readonly Biped Plan = new()
    {
        Body = new(.34f, .62f, .32f),
        ShoulderTaper = .8f,
        LegLength = .18f,
        LegThickness = .13f,
        ArmLength = .44f,
        ArmThickness = .085f,
        Tail = TailShape.Slim,
        TailTipColour = Ink,
        BodyColour = new(0xD8AC74),
        BellyColour = Cream,
        Head = new()
        {
            Size = .48f,
            SnoutSize = new(.34f, .26f, .44f),
            SnoutDrop = .26f,
            MuzzleColour = Cream,
            EyeSize = .2f,
            Ear = Ear.Small with { Direction = new(.88f, .4f, 0) },
            InnerEarColour = Ink,
            Pattern = [new(Sdf.Sphere(.3f).At(.52f, .1f, .84f).Mirrored(), new Colour(0x6A4632))],
        },
    };
}
