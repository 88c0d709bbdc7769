using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the pufferfish model.</summary>
static class Pufferfish
{
    internal static readonly Fish Plan = new()
    {
        Body = new(.58f, .56f, .58f),
        FinLength = .28f,
        HasDorsalFin = false,
        BodyColour = new(0xF2C84B),
        BellyColour = Cream,
        FinColour = new(0xE8A030),
        EyeSize = .16f,
        Smile = new(.2f, -.2f),
        Extras = [new(Joint.Body, new Quills(new(.56f, .54f, .58f), Count: 46, Length: .16f, new Colour(0xD89A2C)).Draw)],
    };
}
