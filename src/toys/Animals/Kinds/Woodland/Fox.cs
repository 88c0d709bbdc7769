using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the fox model.</summary>
static class Fox
{
    static readonly Shape whiteCheeks = Sdf.Sphere(.46f).At(.6f, -.52f, .52f).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.44f, .42f, .64f),
        LegLength = .38f,
        LegThickness = .16f,
        Tail = TailShape.Bushy,
        TailTipColour = Snow,
        BodyColour = new(0xE07A2E),
        BellyColour = Snow,
        FootColour = Ink,
        Head = new()
        {
            Size = .68f,
            SnoutSize = new(.4f, .28f, .5f),
            SnoutDrop = .34f,
            MuzzleColour = Snow,
            Ear = Ear.Pointed,
            EarSize = 1.1f,
            InnerEarColour = Ink,
            Pattern = [new(whiteCheeks, Snow)],
        },
    };
}
