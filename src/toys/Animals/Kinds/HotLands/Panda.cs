using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the giant panda model.</summary>
static class Panda
{
    static readonly Shape shoulderBand = Sdf.Box(Unbounded, .2f, Unbounded, cornerRadius: .05f).At(0, 1.14f, 0);
    static readonly Shape eyePatches = Sdf.Ellipsoid(.27f, .34f, .5f).Rotated(z: 26).At(.5f, .08f, .82f).Mirrored();

    internal static readonly Biped Plan = Bear.Plan with
    {
        BodyColour = Snow,
        BellyColour = null,
        FootColour = Ink,
        LimbColour = Ink,
        Pattern = [new(shoulderBand, Ink)],
        Head = Bear.Plan.Head with
        {
            MuzzleColour = null,
            CheekColour = Rose,
            InnerEarColour = Ink,
            EarColour = Ink,
            Pattern = [new(eyePatches, Ink)],
        },
    };
}
