using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the owl model.</summary>
static class Owl
{
    internal static readonly Bird Plan = new()
    {
        Body = new(.46f, .52f, .42f),
        LegLength = .1f,
        NeckLength = .0f,
        BeakSize = new(.15f, .2f, .2f),
        TailEnd = new(0, -.26f, -.48f),
        BodyColour = new(0x9A6A44),
        BellyColour = Cream,
        WingColour = new(0x7A4F32),
        BeakColour = Palette.Honey,
        Head = new()
        {
            Size = .6f,
            EyeSize = .28f,
            EyeDirection = new(.46f, .06f, .88f),
            Ear = Ear.Pointed,
            EarSize = .58f,
            InnerEarColour = new(0x7A4F32),
            Pattern = [new(Sdf.Sphere(.52f).At(.44f, .04f, .82f).Mirrored(), Cream)],
        },
    };
}
