using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the adult and young penguin models.</summary>
static class Penguin
{
    static readonly Shape whiteFace = Sdf.SmoothUnion(blendDistance: .08f,
        Sdf.Sphere(.48f).At(.4f, .1f, .82f).Mirrored(),
        Sdf.Sphere(.44f).At(0, -.3f, .8f));
    static readonly Shape beak = Sdf.Ellipsoid(.24f, .16f, .34f).At(0, -.12f, .98f);

    internal static readonly Biped Plan = new()
    {
        Body = new(.54f, .66f, .48f),
        LegLength = .08f,
        LegThickness = .16f,
        ArmLength = .72f,
        ArmThickness = .16f,
        HasWings = true,
        BodyColour = new(0x33405C),
        BellyColour = Snow,
        FootColour = Palette.Carrot,
        Head = new()
        {
            Size = .6f,
            SnoutSize = default,
            CheekColour = new(0xF0B0A8),
            Nose = Nose.None,
            SmileWidth = 0,
            EyeSize = .18f,
            EyeDirection = new(.44f, .08f, .88f),
            Pattern = [new(whiteFace, Snow)],
        },
        Extras = [new(Joint.Head, beak, Palette.Carrot)],
    };

    internal static readonly Biped Chick = Plan with { Proportions = Young, BodyColour = new(0x9AA6BA) };
}
