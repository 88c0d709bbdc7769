using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.BodyProportions;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the Stegosaurus model.</summary>
static class Stegosaurus
{
    static readonly Colour plateColour = new(0x3FA08A);
    static readonly Vector3 plateFlattening = new(.62f, 1, 1);

    static readonly Shape neckPlate = Sdf.Ellipsoid(.12f, .2f, .17f).At(0, .26f, -.1f);
    static readonly Shape tailPlates = Sdf.SmoothUnion(blendDistance: .02f,
        Sdf.Ellipsoid(.12f, .26f, .19f).At(0, .38f, -.34f),
        Sdf.Ellipsoid(.1f, .18f, .14f).At(0, .12f, -.74f));
    static readonly Shape tailThorns =
        Sdf.Capsule(new(.04f, -.06f, -1.22f), new(.36f, .26f, -1.34f), radius: .09f, endRadius: .05f).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Proportions = AdultOfSize(1.25f),
        Body = new(.62f, .72f, .92f),
        LegLength = .36f,
        LegThickness = .24f,
        NeckLength = .3f,
        NeckAngle = 56,
        NeckThickness = .52f,
        Tail = TailShape.Tapered,
        BodyColour = new(0xF0A048),
        BellyColour = new(0xFBE2B0),
        FootColour = new(0xC87A2C),
        Head = new()
        {
            Size = .58f,
            SnoutSize = new(.5f, .38f, .46f),
            SnoutDrop = .28f,
            CheekColour = new(0xE8604A),
            Nose = Nose.Holes,
            NoseColour = new(0xA8622C),
            EyeSize = .21f,
        },
        Extras =
        [
            new(Joint.Body, CreateBackPlates(), plateColour, flattening: plateFlattening),
            new(Joint.Neck, neckPlate, plateColour, flattening: plateFlattening),
            new(Joint.Tail, tailPlates, plateColour, flattening: plateFlattening),
            new(Joint.Tail, tailThorns, Cream),
        ],
    };

    static Shape CreateBackPlates()
    {
        (float Z, float Size)[] plates = [(.62f, .26f), (.22f, .36f), (-.24f, .38f), (-.66f, .28f)];
        var shapes = plates.Select(plate => Sdf.Ellipsoid(.18f, plate.Size * 1.25f, plate.Size * .86f).At(0, .78f, plate.Z));
        return Sdf.SmoothUnion(blendDistance: .02f, [.. shapes]);
    }
}
