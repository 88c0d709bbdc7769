using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the badger model.</summary>
static class Badger
{
    static readonly Shape faceStripes = Sdf.Box(.21f, Unbounded, Unbounded, cornerRadius: .1f).At(.54f, 0, 0).Mirrored();

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.5f, .46f, .66f),
        LegLength = .24f,
        LegThickness = .18f,
        Tail = TailShape.Stub,
        BodyColour = new(0x8E8C94),
        BellyColour = Ink,
        FootColour = Ink,
        Head = new()
        {
            Size = .64f,
            SnoutSize = new(.38f, .3f, .5f),
            SnoutDrop = .3f,
            Ear = Ear.Small,
            EarSize = 1.1f,
            InnerEarColour = Snow,
            Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, height: Unbounded), Snow), new(faceStripes, new Colour(0x57535F))],
        },
    };
}
