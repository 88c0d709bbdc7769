using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models for the guard's stop sign: a striped pole and a round, two-sided board.</summary>
static class StopSignModels
{
    /// <summary>3D model of the stop sign's striped pole, with its lower end at the origin.</summary>
    public static readonly Toy Pole = CreateProp("Pole", static mesh =>
    {
        const float StripeHeight = .46f;
        for (int i = 0; i < 8; i++)
        {
            mesh.Paint = i % 2 == 0 ? Palette.Milk : Palette.Poppy;
            mesh.AddTube(radius: .075f, segments: 8, new(0, i * StripeHeight, 0), new(0, (i + 1) * StripeHeight, 0));
        }
    });

    /// <summary>3D model of the stop sign's round board: red with a hand on the front, green with an arrow on the back.</summary>
    public static readonly Toy Board = CreateProp("Lollipop", static mesh =>
    {
        using (mesh.PushTransform(0, 0, -.05f)) DrawSignFace(mesh, Palette.Poppy, DrawHand);
        using (mesh.PushTransform(new Vector3(0, 0, .05f), yaw: 180)) DrawSignFace(mesh, Palette.Leaf, DrawArrow);
    });

    /// <summary>Adds one side of the stop sign to the mesh: a coloured disc with a white symbol.</summary>
    static void DrawSignFace(MeshBuilder mesh, Colour colour, Action<MeshBuilder> drawSymbol)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddUprightDisc(radius: .95f, thickness: .08f, edgeRadius: .03f);
        mesh.Paint = colour;
        using (mesh.PushTransform(0, 0, -.05f)) mesh.AddUprightDisc(radius: .82f, thickness: .06f, edgeRadius: .02f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, 0, -.1f)) drawSymbol(mesh);
    }

    static void DrawHand(MeshBuilder mesh)
    {
        var palm = mesh.RoundedOutline(.12f, new(-.3f, -.5f), new(.26f, -.5f), new(.32f, .05f), new(-.32f, .05f));
        mesh.AddExtruded(palm, thickness: .08f, edgeRadius: .03f);
        for (int finger = 0; finger < 4; finger++)
        {
            bool isMiddleFinger = finger is 1 or 2;
            var tip = new Vector3(-.26f + .175f * finger, .36f + (isMiddleFinger ? .12f : 0), 0);
            mesh.AddTube(radius: .075f, segments: 8, new(-.245f + .165f * finger, 0, 0), tip);
        }
        // Thumb.
        mesh.AddTube(radius: .08f, segments: 8, new(.26f, -.25f, 0), new(.52f, .02f, 0));
    }

    static void DrawArrow(MeshBuilder mesh)
    {
        var arrow = mesh.RoundedOutline(.06f, new(-.16f, -.5f), new(.16f, -.5f), new(.16f, .02f), new(.45f, .02f), new(0, .55f),
            new(-.45f, .02f), new(-.16f, .02f));
        mesh.AddExtruded(arrow, thickness: .08f, edgeRadius: .03f);
    }
}
