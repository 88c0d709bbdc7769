using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the sea turtle model, with flippers instead of legs.</summary>
static class Turtle
{
    static readonly Shape shell = TurtleShell.CreateShape(
        dome: Sdf.Ellipsoid(.72f, .5f, .8f).At(0, .02f, -.02f), bottom: -.02f,
        rim: Sdf.Cylinder(radius: .7f, halfHeight: .09f, cornerRadius: .08f).Scaled(1, 1, 1.1f).At(0, -.02f, -.02f));

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.5f, .32f, .56f),
        LegLength = .12f,
        FlipperLength = .74f,
        NeckLength = .24f,
        NeckAngle = 64,
        NeckThickness = .5f,
        BodyColour = new(0x5EBB8C),
        BellyColour = Cream,
        Head = new()
        {
            Size = .5f,
            SnoutSize = new(.44f, .34f, .26f),
            SnoutDrop = .26f,
            CheekColour = new(0xF0A080),
            Nose = Nose.Holes,
            NoseColour = new(0x3A8A64),
            EyeSize = .22f,
        },
        Extras = [TurtleShell.Create(shell, seams: new(0x2F7A5A), plates: new(0x8FCB6A), plateSize: .42f)],
    };
}
