using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ray model (the fish).</summary>
static class Ray
{
    static readonly Colour skin = new(0x7A86C8);

    internal static readonly Fish Plan = new()
    {
        Body = new(.5f, .28f, .6f),
        FinLength = .36f,
        SideFinScale = 2.4f,
        TailStemThickness = .16f,
        HasDorsalFin = false,
        BodyColour = skin,
        BellyColour = Snow,
        FinColour = skin,
        EyeSize = .14f,
        EyeDirection = new(.5f, .34f, .8f),
        Smile = new(.3f, -.1f),
    };
}
