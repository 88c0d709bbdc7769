using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the raccoon model.</summary>
static class Raccoon
{
    static readonly Shape mask = Sdf.Ellipsoid(.42f, .26f, .7f).Rotated(z: -16).At(.54f, .04f, .7f).Mirrored();

    internal static readonly Quadruped Plan = Fox.Plan with
    {
        Tail = TailShape.Ringed,
        TailTipColour = Ink,
        BodyColour = new(0x9A96A0),
        BellyColour = Cream,
        FootColour = Ink,
        Head = Fox.Plan.Head with
        {
            SnoutSize = new(.38f, .28f, .4f),
            MuzzleColour = Snow,
            Ear = Ear.Round,
            EarSize = .85f,
            InnerEarColour = Cream,
            Pattern = [new(Sdf.Sphere(.62f).At(.4f, .24f, .66f).Mirrored(), Snow), new(mask, new Colour(0x4E4656))],
        },
    };
}
