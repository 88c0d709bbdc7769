namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the goose model.</summary>
static class Goose
{
    internal static readonly Bird Plan = Duck.Plan with
    {
        Body = new(.48f, .48f, .62f),
        LegLength = .26f,
        NeckLength = .62f,
        NeckThickness = .52f,
        BeakSize = new(.36f, .22f, .52f),
        Head = Duck.Plan.Head with { Size = .4f },
    };
}
