using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the wolf model.</summary>
static class Wolf
{
    internal static readonly Quadruped Plan = Fox.Plan with
    {
        Body = new(.5f, .48f, .72f),
        LegLength = .5f,
        LegThickness = .19f,
        TailTipColour = null,
        BodyColour = new(0x8A90A0),
        FootColour = null,
        Head = Fox.Plan.Head with { Size = .72f, InnerEarColour = Rose, SnoutSize = new(.44f, .32f, .52f) },
    };
}
