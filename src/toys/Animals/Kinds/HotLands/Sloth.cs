using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the sloth model.</summary>
static class Sloth
{
    static readonly Shape eyeStripes = Sdf.Ellipsoid(.34f, .17f, .5f).Rotated(z: -24).At(.58f, .02f, .74f).Mirrored();

    internal static readonly Biped Plan = new()
    {
        Body = new(.5f, .58f, .44f),
        LegLength = .18f,
        LegThickness = .17f,
        ArmLength = .92f,
        ArmThickness = .14f,
        BodyColour = new(0xA88E70),
        BellyColour = new(0xCDB898),
        FootColour = new(0x6E5A46),
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.42f, .28f, .24f),
            SnoutDrop = .3f,
            ExtraShape = Sdf.Ellipsoid(.4f, .24f, .44f).At(0, .86f, .02f),
            MuzzleColour = Cream,
            EyeSize = .17f,
            Pattern = [new(Sdf.Sphere(.9f).At(0, 0, .9f), Cream), new(eyeStripes, new Colour(0x7A5E4A))],
        },
    };
}
