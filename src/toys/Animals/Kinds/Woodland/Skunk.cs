using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the skunk model.</summary>
static class Skunk
{
    internal static readonly Quadruped Plan = Fox.Plan with
    {
        Tail = TailShape.Bushy with { TipRegion = Sdf.Box(.14f, Unbounded, Unbounded, cornerRadius: .1f) },
        TailTipColour = Snow,
        BodyColour = Ink,
        BellyColour = null,
        FootColour = null,
        Pattern = [new(Sdf.Box(.15f, 1, Unbounded, cornerRadius: .1f).At(0, 1, 0), Snow)],
        Head = Fox.Plan.Head with
        {
            SnoutSize = new(.34f, .26f, .4f),
            MuzzleColour = null,
            NoseColour = Pink,
            EyeSize = .2f,
            Ear = Ear.Small,
            Pattern = [new(Sdf.Box(.15f, 1, Unbounded, cornerRadius: .1f).At(0, .95f, 0), Snow)],
        },
    };
}
