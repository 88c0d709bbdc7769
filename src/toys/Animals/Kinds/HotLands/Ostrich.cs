using static Toybox.Toys.Animals.AnimalColours;
using static Toybox.Toys.Animals.AnimalParts;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the ostrich model.</summary>
static class Ostrich
{
    static readonly Colour skin = new(0xEBC4A4);

    static readonly Shape bareNeck = Sdf.Capsule(new(0, .26f, .03f), new(0, 1.1f, .06f), radius: .215f, endRadius: .175f);

    internal static readonly Bird Plan = new()
    {
        Body = new(.58f, .52f, .62f),
        LegLength = .72f,
        LegThickness = .1f,
        NeckLength = .98f,
        NeckThickness = .42f,
        BeakSize = new(.42f, .16f, .42f),
        TailEnd = new(0, .44f, -.76f),
        TailThickness = .24f,
        BodyColour = new(0x4A4450),
        WingColour = Snow,
        BeakColour = new(0xE8A070),
        LegColour = new(0xE0B090),
        Head = new() { Size = .48f, EyeSize = .25f, Pattern = [new(Sdf.HalfSpace(Vector3.UnitZ, height: Unbounded), skin)] },
        Extras = [new(Joint.Neck, bareNeck, skin)],
    };
}
