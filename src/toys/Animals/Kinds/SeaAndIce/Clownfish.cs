using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the clownfish model.</summary>
static class Clownfish
{
    static readonly Shape bands = Sdf.SmoothUnion(blendDistance: 0,
        Sdf.Box(Unbounded, Unbounded, .115f, cornerRadius: .02f).At(0, 0, .3f),
        Sdf.Box(Unbounded, Unbounded, .1f, cornerRadius: .02f).At(0, 0, -.16f),
        Sdf.Box(Unbounded, Unbounded, .07f, cornerRadius: .02f).At(0, 0, -.58f));

    internal static readonly Fish Plan = new()
    {
        BodyColour = new(0xF07A28),
        FinColour = new(0xF07A28),
        EyeDirection = new(.74f, .18f, 1.1f),
        Pattern = [new(bands, Snow)],
    };
}
