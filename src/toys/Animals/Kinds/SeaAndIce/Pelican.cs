using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the pelican model.</summary>
static class Pelican
{
    static readonly Shape throatPouch = Sdf.Ellipsoid(.26f, .44f, .72f).At(0, -.46f, 1.36f);

    internal static readonly Bird Plan = new()
    {
        Body = new(.5f, .48f, .6f),
        LegLength = .22f,
        NeckLength = .3f,
        NeckThickness = .56f,
        BeakSize = new(.26f, .16f, .96f),
        TailEnd = new(0, .14f, -.74f),
        BodyColour = Snow,
        WingColour = new(0xA8B0BC),
        BeakColour = Palette.Carrot,
        Head = new() { Size = .42f, EyeSize = .19f },
        Extras = [new(Joint.Head, throatPouch, new Colour(0xF6B04A).WithGloss(.5f))],
    };
}
