using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the orca model.</summary>
static class Orca
{
    static readonly Colour skin = new(0x353A4C);

    static readonly Shape eyePatches = Sdf.Ellipsoid(.5f, .17f, .26f).At(.8f, .26f, .62f).Mirrored();
    static readonly Shape backFin =
        Sdf.CapsuleChain(radius: .36f, endRadius: .1f, new(0, .6f, .1f), new(0, 1.02f, -.1f), new(0, 1.26f, -.36f));

    internal static readonly Fish Plan = Whale.Plan with
    {
        Body = new(.92f, .86f, 1.34f),
        BodyColour = skin,
        EyeDirection = new(1.0f, -.1f, 1.1f),
        Pattern = [new(eyePatches, Snow)],
        Extras = [new(Joint.Body, backFin, skin.WithGloss(.6f), flattening: new(.45f, 1, 1))],
    };
}
