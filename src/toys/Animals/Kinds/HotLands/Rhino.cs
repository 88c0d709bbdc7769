using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Shape and colours of the rhinoceros model.</summary>
static class Rhino
{
    internal static readonly Quadruped Plan = new()
    {
        Body = new(.84f, .8f, 1.06f),
        LegLength = .42f,
        LegThickness = .31f,
        NeckLength = .04f,
        NeckAngle = 62,
        Tail = TailShape.Tuft,
        TailTipColour = new(0x6E7680),
        BodyColour = new(0x9AA2AC),
        FootColour = new(0x6E7680),
        Head = new()
        {
            Size = .82f,
            SkullSize = new(1, .9f, 1),
            SnoutSize = new(.58f, .46f, .66f),
            SnoutDrop = .34f,
            Nose = Nose.Holes,
            NoseColour = new(0x6A727C),
            EyeDirection = new(.72f, .14f, .74f),
            Ear = Ear.Pointed,
            EarSize = .62f,
        },
        Extras = [new(Joint.Head, DrawHorns)],
    };

    static void DrawHorns(MeshBuilder mesh)
    {
        mesh.Paint = Cream;
        mesh.AddTaperedTube(startRadius: .27f, endRadius: .06f, segments: 10, new(0, -.06f, 1.2f), new(0, .3f, 1.42f), new(0, .72f, 1.42f));
        mesh.AddTaperedTube(startRadius: .19f, endRadius: .06f, segments: 9, new(0, .18f, .92f), new(0, .52f, 1.02f));
    }
}
