using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape of the pony model, in several colours.</summary>
static class Pony
{
    const float NeckLength = .34f;

    internal static readonly Quadruped Plan = Horse.Plan with
    {
        Body = new(.58f, .58f, .82f),
        LegLength = .56f,
        NeckLength = NeckLength,
        TailTipColour = Cream,
        BodyColour = new(0xE2B07A),
        FootColour = new(0x8A5A3A),
        Pattern = [new(Cow.Patches.Scaled(.86f), Cream)],
        Head = Horse.Plan.Head with { MuzzleColour = Cream },
        Extras = Horse.CreateMane(Cream, NeckLength),
    };

    internal static readonly Quadruped Grey = Plan with { BodyColour = new(0x9AA0B0), Extras = Horse.CreateMane(Ink, NeckLength) };
    internal static readonly Quadruped White = Plan with { BodyColour = Snow, Extras = Horse.CreateMane(Palette.Honey, NeckLength) };

    internal static readonly Quadruped Brown = Plan with { BodyColour = new(0x9A5A32) };
}
