using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ladybird model.</summary>
static class Ladybird
{
    static readonly Shape eyePatches = Sdf.Sphere(.36f).At(.46f, .08f, .84f).Mirrored();
    static readonly Shape wingSpots = Sdf.SmoothUnion(blendDistance: 0,
        Patterns.Dots(new(.32f, .34f, .16f, .14f), new(.36f, .28f, -.24f, .13f)).Mirrored(),
        Sdf.Box(.025f, Unbounded, Unbounded, cornerRadius: .01f));

    internal static readonly Bug Plan = new()
    {
        Body = new(.52f, .44f, .52f),
        WingSize = default,
        BodyColour = Palette.Poppy,
        FaceColour = Ink,
        Pattern = [new(wingSpots, Ink)],
        Head = new() { Size = .42f, Pattern = [new(eyePatches, Snow.WithGloss(.5f))] },
    };
}
