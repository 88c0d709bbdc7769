using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shapes and colours of the hen and chick models.</summary>
static class Hen
{
    internal static readonly Bird Plan = new()
    {
        BodyColour = Snow,
        BeakColour = Palette.Honey,
        Head = new() { Size = .42f, EyeSize = .2f },
        Extras = CreateComb(.8f),
    };

    internal static readonly Bird Chick = Plan with
    {
        Proportions = Young,
        BodyColour = Palette.Honey,
        BeakColour = Palette.Carrot,
        Extras = [],
    };

    /// <summary>Creates a chicken's comb and wattle.</summary>
    internal static ExtraPart[] CreateComb(float size)
    {
        var comb = Sdf.SmoothUnion(blendDistance: .08f,
            Sdf.Sphere(.3f * size).At(0, .88f, .38f),
            Sdf.Sphere(.36f * size).At(0, .92f + .14f * size, .02f),
            Sdf.Sphere(.3f * size).At(0, .86f, -.34f));
        var wattle = Sdf.Ellipsoid(.13f, .22f * size, .13f).At(0, -.54f, .94f);
        return [new(Joint.Head, comb.Scaled(.62f, 1, 1), Palette.Poppy), new(Joint.Head, wattle, Palette.Poppy)];
    }
}
