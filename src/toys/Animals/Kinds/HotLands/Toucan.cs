using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the toucan model.</summary>
static class Toucan
{
    static readonly Shape beakTip = Sdf.Ellipsoid(.16f, .18f, .18f).At(0, -.12f, 2.00f);

    internal static readonly Bird Plan = new()
    {
        Body = new(.46f, .52f, .46f),
        LegLength = .14f,
        NeckLength = .02f,
        BeakSize = new(.24f, .3f, .92f),
        TailEnd = new(0, -.3f, -.64f),
        BodyColour = Ink,
        BeakColour = Palette.Carrot,
        LegColour = new(0x6E7EA0),
        Head = new()
        {
            Size = .56f,
            EyeSize = .19f,
            EyeDirection = new(.6f, .16f, .8f),
            Pattern =
            [
                new(Sdf.Sphere(.8f).At(0, -.44f, .5f), Snow),
                new(Sdf.Sphere(.3f).At(.66f, .16f, .78f).Mirrored(), Palette.Sky),
            ],
        },
        Extras = [new(Joint.Head, beakTip, Ink.WithGloss(.6f))],
    };
}
