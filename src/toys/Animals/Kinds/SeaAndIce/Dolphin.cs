using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the dolphin model.</summary>
static class Dolphin
{
    static readonly Colour skin = new(0x6FA8D4);

    static readonly Shape snout = Sdf.Capsule(new(0, -.14f, .84f), new(0, -.17f, 1.38f), radius: .22f, endRadius: .13f);
    static readonly Shape backFin =
        Sdf.CapsuleChain(radius: .22f, endRadius: .08f, new(0, .36f, .06f), new(0, .62f, -.12f), new(0, .74f, -.34f));

    internal static readonly Fish Plan = new()
    {
        IsWhale = true,
        Body = new(.46f, .48f, .92f),
        FinLength = .44f,
        TailStemThickness = .36f,
        BodyColour = skin,
        BellyColour = Snow,
        EyeSize = .13f,
        EyeDirection = new(.84f, .1f, .86f),
        Smile = new(.3f, -.24f),
        ExtraShape = snout,
        Extras = [new(Joint.Body, backFin, skin.WithGloss(.6f), flattening: new(.42f, 1, 1))],
    };
}
