using Mobbi.Paths;

namespace Mobbi.DoctorDoctor;

/// <summary>3D model of the elephant slide in the waiting room. Kids climb onto its head and slide down its trunk.</summary>
static class ElephantSlide
{
    /// <summary>Position of the step from which kids climb onto the slide.</summary>
    public static readonly Vector3 Step = new(1.5f, 1.2f, 2.8f);

    /// <summary>Position where kids stand at the top of the slide.</summary>
    public static readonly Vector3 Top = new(3.9f, 2.95f, 3.4f);

    /// <summary>Bézier control points of the slide's chute, from top to bottom.</summary>
    public static readonly Vector3[] Chute = [new(3.9f, 3, 2.6f), new(3.7f, 2.9f, 1.5f), new(3.6f, .3f, 2), new(3.5f, .3f, .6f)];

    static readonly Vector3 head = new(4, 1.45f, 3.4f);
    static readonly Colour skin = new(0x5FA8E6);
    static readonly Colour wrinkle = new(0x8CC6F4);
    static readonly Colour innerSkin = Palette.Blossom;

    public static void Draw(MeshBuilder mesh)
    {
        DrawStep(mesh);
        mesh.SetPaint(skin).AddSphere(head, new Vector3(1.95f, 1.5f, 1.45f), detail: 14);
        mesh.ForBothSides(1, side =>
        {
            DrawEar(mesh, side);
            DrawFoot(mesh, side);
            DrawEye(mesh, side);
        });
        DrawPlatform(mesh);
        DrawTrunk(mesh);
    }

    static void DrawStep(MeshBuilder mesh)
    {
        const float Radius = .8f;
        mesh.SetPaint(Palette.Lime);
        mesh.AddRevolved(Step with { Y = 0 }, segments: 24, edgeRadius: .14f, new(0, 0), new(Radius, 0), new(Radius, Step.Y),
            new(0, Step.Y));
    }

    /// <summary>Adds the round platform on the elephant's head, where kids stand before they slide, to a mesh.</summary>
    static void DrawPlatform(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy)
            .AddRevolved(Top.Add(y: -.3f), segments: 28, edgeRadius: .1f, new(0, 0), new(1.05f, 0), new(1.05f, .2f), new(0, .2f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(Top.Add(y: -.12f), segments: 28, edgeRadius: .06f, new(0, 0), new(.86f, 0), new(.86f, .12f), new(0, .12f));
    }

    static void DrawEar(MeshBuilder mesh, float side)
    {
        using var _ = mesh.PushTransform(head + new Vector3(side * 2.15f, .55f, .1f), yaw: side * 22);
        mesh.SetPaint(skin).AddSphere(default, new Vector3(1.2f, 1.35f, .24f), detail: 10);
        mesh.SetPaint(innerSkin).AddSphere(new(side * .05f, -.05f, -.12f), new Vector3(.85f, .98f, .2f), detail: 9);
    }

    static void DrawFoot(MeshBuilder mesh, float side)
    {
        var foot = head + new Vector3(side * 1.2f, -1.1f, -1);
        mesh.SetPaint(skin).AddSphere(foot, new Vector3(.62f, .42f, .6f), detail: 8);
        mesh.SetPaint(Palette.Milk);
        for (int nail = -1; nail <= 1; nail++)
            mesh.AddSphere(foot + new Vector3(nail * .3f, -.12f, -.52f + .07f * nail * nail), radius: .13f, detail: 4);
    }

    static void DrawEye(MeshBuilder mesh, float side)
    {
        var eye = head + new Vector3(side * 1.22f, .42f, -1.02f);
        var pupil = eye + new Vector3(-side * .06f, -.03f, -.13f);
        var highlight = eye + new Vector3(-side * .06f + .07f, .09f, -.24f);
        var cheek = eye + new Vector3(side * .16f, -.62f, .1f);
        mesh.SetPaint(Palette.Milk).AddSphere(eye, new Vector3(.34f, .42f, .2f), detail: 7);
        mesh.SetPaint(Palette.Night).AddSphere(pupil, new Vector3(.2f, .27f, .12f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(highlight, radius: .07f, detail: 4);
        mesh.SetPaint(innerSkin).AddSphere(cheek, new Vector3(.3f, .2f, .14f), detail: 6);
    }

    /// <summary>
    /// Adds the elephant's trunk to a mesh, as parallel tubes along the chute. The outermost tubes are thicker and serve as rails.
    /// </summary>
    static void DrawTrunk(MeshBuilder mesh)
    {
        const int TubesPerSide = 4;
        const int SectionCount = 14;
        var path = Enumerable.Range(0, SectionCount + 1).Select(static i => GetPointOnChute((float)i / SectionCount)).ToArray();
        for (int i = -TubesPerSide; i <= TubesPerSide; i++)
        {
            bool isRail = Math.Abs(i) == TubesPerSide;
            Vector3 offset = new(.16f * i, isRail ? .1f : -.14f, .03f * i);
            float radius = isRail ? .2f : .16f;
            mesh.SetPaint(isRail ? skin : wrinkle).AddTube(radius, segments: 8, [.. path.Select(point => point + offset)]);
        }
    }

    static Vector3 GetPointOnChute(float progress) => WayPath.Bezier.GetPoint(Chute[0], Chute[1], Chute[2], Chute[3], progress);
}
