using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the parrot model.</summary>
static class Parrot
{
    internal static readonly Bird Plan = new()
    {
        Body = new(.38f, .5f, .36f),
        LegLength = .1f,
        NeckLength = .02f,
        WingLength = 1.25f,
        BeakSize = new(.3f, .3f, .34f),
        BeakHook = .3f,
        TailEnd = new(0, -.38f, -.66f),
        TailThickness = .12f,
        BodyColour = Palette.Poppy,
        WingColour = Palette.Ocean,
        BeakColour = new(0x46405A),
        LegColour = new(0x5A5468),
        Pattern = [new(Sdf.Below(-.42f), Palette.Honey)],
        Head = new()
        {
            Size = .46f,
            EyeSize = .19f,
            EyeDirection = new(.62f, .12f, .8f),
            Pattern = [new(Sdf.Sphere(.4f).At(.6f, .02f, .74f).Mirrored(), Snow)],
        },
    };
}
