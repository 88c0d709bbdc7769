using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the camel model, with two humps.</summary>
static class Camel
{
    static readonly Shape humps = Sdf.SmoothUnion(blendDistance: .2f, CreateHump(z: .28f), CreateHump(z: -.4f));

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.62f, .6f, .9f),
        LegLength = .8f,
        LegThickness = .21f,
        NeckLength = .62f,
        NeckAngle = 30,
        NeckThickness = .5f,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x9A6C3E),
        BodyColour = new(0xDDB070),
        FootColour = new(0xB08450),
        Head = new()
        {
            Size = .62f,
            SnoutSize = new(.56f, .46f, .7f),
            SnoutDrop = .4f,
            ExtraShape = Sdf.Ellipsoid(.36f, .24f, .4f).At(0, .86f, -.06f),
            MuzzleColour = Cream,
            Nose = Nose.Holes,
            NoseColour = new(0x9A6C3E),
            EyeSize = .2f,
            Ear = Ear.Leaf,
            EarSize = .62f,
        },
        Extras = [new(Joint.Body, humps, new Colour(0xC99858))],
    };

    static Shape CreateHump(float z) => Sdf.Ellipsoid(.34f, .46f, .34f).At(0, .62f, z);
}
