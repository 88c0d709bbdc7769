using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the guinea pig model.</summary>
static class GuineaPig
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.44f, .4f, .54f),
        LegLength = .1f,
        LegThickness = .13f,
        Tail = TailShape.Knob,
        BodyColour = new(0xC9763A),
        FootColour = Pink,
        Pattern = [new(Sdf.Sphere(.62f).At(0, .1f, -.62f), Snow), new(Sdf.Sphere(.42f).At(.4f, .2f, .05f), Ink)],
        Head = new()
        {
            Size = .52f,
            SkullSize = new(1, .92f, 1.04f),
            SnoutSize = new(.44f, .34f, .3f),
            SnoutDrop = .26f,
            MuzzleColour = Snow,
            NoseColour = Pink,
            Ear = Ear.Leaf,
            EarSize = .72f,
            Pattern = [new(Sdf.Box(.2f, 1, 2, cornerRadius: .1f).At(0, .8f, .6f), Snow)],
        },
    };
}
