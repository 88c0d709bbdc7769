using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the donkey model.</summary>
static class Donkey
{
    const float NeckLength = .3f;

    internal static readonly Quadruped Plan = Horse.Plan with
    {
        Body = new(.54f, .56f, .8f),
        LegLength = .6f,
        NeckLength = NeckLength,
        Tail = TailShape.Tuft,
        TailTipColour = Ink,
        BodyColour = new(0x9C9490),
        BellyColour = Cream,
        FootColour = new(0x5A504E),
        Head = Horse.Plan.Head with
        {
            MuzzleColour = Snow,
            Ear = Ear.Long with { TipOffset = default, Lean = new(-4, 0, -16) },
            EarSize = .74f,
        },
        Extras = Horse.CreateMane(Ink, NeckLength),
    };
}
