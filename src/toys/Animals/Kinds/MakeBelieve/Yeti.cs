namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the yeti model.</summary>
static class Yeti
{
    static readonly Colour blue = new(0xA8CBE8);

    static readonly Shape hairTufts = Sdf.SmoothUnion(blendDistance: .08f,
        Sdf.Capsule(new(0, .8f, .2f), new(.1f, 1.24f, .12f), radius: .22f, endRadius: .08f),
        Sdf.Capsule(new(.2f, .8f, 0), new(.4f, 1.12f, 0), radius: .2f, endRadius: .07f),
        Sdf.Capsule(new(-.2f, .8f, 0), new(-.36f, 1.1f, 0), radius: .2f, endRadius: .07f));

    internal static readonly Biped Plan = Bear.Plan with
    {
        ArmLength = .95f,
        BodyColour = new(0xDDEAF4),
        BellyColour = blue,
        FootColour = blue,
        LimbColour = null,
        Head = Bear.Plan.Head with
        {
            MuzzleColour = blue,
            NoseColour = new(0x4A6E9A),
            EarSize = .5f,
            InnerEarColour = blue,
            Pattern = [new(Sdf.Sphere(.62f).At(.3f, .02f, .86f).Mirrored(), blue)],
        },
        Extras = [new(Joint.Head, hairTufts, new Colour(0xDDEAF4))],
    };
}
