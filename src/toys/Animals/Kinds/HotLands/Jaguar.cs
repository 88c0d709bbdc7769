using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the jaguar model.</summary>
static class Jaguar
{
    static readonly Colour spotColour = new(0x7A4A2E);

    static readonly Shape foreheadSpots = Patterns.Dots(new(.2f, .9f, .34f, .1f), new(.46f, .8f, .3f, .09f), new(.3f, .96f, 0, .1f))
        .Mirrored();

    internal static readonly Quadruped Plan = Lion.BigCat with
    {
        Body = new(.52f, .5f, .76f),
        LegLength = .44f,
        LegThickness = .21f,
        Tail = TailShape.Slim,
        TailTipColour = Ink,
        BodyColour = new(0xF0BC58),
        BellyColour = Cream,
        Pattern = [new(Speckles.Create(spacing: .27f, radius: .078f), spotColour)],
        Head = Lion.BigCat.Head with { Size = .72f, Ear = Ear.Round, EarSize = .78f, Pattern = [new(foreheadSpots, spotColour)] },
    };
}
