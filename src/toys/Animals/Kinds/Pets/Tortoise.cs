namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the tortoise model.</summary>
static class Tortoise
{
    static readonly Shape shell = TurtleShell.CreateShape(
        dome: Sdf.Ellipsoid(.74f, .62f, .78f).At(0, .04f, -.04f), bottom: -.04f,
        rim: Sdf.Cylinder(radius: .72f, halfHeight: .1f, cornerRadius: .09f).Scaled(1, 1, 1.05f).At(0, -.02f, -.04f));

    internal static readonly Quadruped Plan = new()
    {
        Body = new(.52f, .36f, .56f),
        LegLength = .2f,
        LegThickness = .17f,
        NeckLength = .22f,
        NeckAngle = 62,
        NeckThickness = .5f,
        BodyColour = new(0xA9B65A),
        Head = new()
        {
            Size = .46f,
            SnoutSize = new(.42f, .34f, .3f),
            SnoutDrop = .26f,
            CheekColour = new(0xE8A070),
            Nose = Nose.Holes,
            NoseColour = new(0x6A7A3A),
            EyeSize = .21f,
        },
        Extras = [TurtleShell.Create(shell, seams: new(0x9A6A3C), plates: new(0xD8A85C), plateSize: .44f)],
    };
}
