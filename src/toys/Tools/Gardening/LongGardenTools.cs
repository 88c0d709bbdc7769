namespace Toybox.Toys.Tools;

/// <summary>3D models of long-handled garden tools.</summary>
static class LongGardenTools
{
    const float HandleTop = 2.3f;

    /// <summary>Adds a rake to the mesh.</summary>
    public static void DrawRake(MeshBuilder mesh, Colour colour)
    {
        const int ToothCount = 6;
        const float ToothSpacing = .18f;
        DrawLongHandle(mesh, colour, bottom: .35f);
        mesh.AddBox(0, .36f, 0, size: new(1.05f, .13f, .14f), edgeRadius: .05f);
        for (int i = 0; i < ToothCount; i++) DrawRakeTooth(mesh, (i - (ToothCount - 1) / 2f) * ToothSpacing);
    }

    static void DrawRakeTooth(MeshBuilder mesh, float x) =>
        mesh.AddTube(segments: 7, t => .05f - .015f * t, new(x, .34f, 0), new(x, .18f, -.02f), new(x, .035f, -.12f));

    /// <summary>Adds a garden fork to the mesh.</summary>
    public static void DrawFork(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, bottom: .75f);
        DrawGrip(mesh);
        mesh.Paint = Materials.Steel;
        mesh.AddBox(0, .8f, 0, size: new(.7f, .12f, .1f), edgeRadius: .045f);
        mesh.DrawInRow(count: 3, spacing: .29f, _ => mesh.AddTube(segments: 7, t => .055f - .02f * t, new(0, .78f, 0), new(0, .03f, 0)));
    }

    /// <summary>Adds a shovel to the mesh.</summary>
    public static void DrawShovel(MeshBuilder mesh, Colour colour)
    {
        DrawLongHandle(mesh, colour, bottom: .6f);
        DrawGrip(mesh);
        mesh.Paint = Materials.Steel;
        var blade = mesh.RoundedOutline(radius: .14f, new(-.31f, .78f), new(-.3f, .28f), new(0, 0), new(.3f, .28f), new(.31f, .78f));
        mesh.AddExtruded(blade, thickness: .1f, edgeRadius: .04f);
        mesh.AddTube(radius: .075f, segments: 8, new(0, .45f, -.03f), new(0, .95f, 0));
    }

    /// <summary>Adds a long wooden handle with a coloured top to the mesh.</summary>
    static void DrawLongHandle(MeshBuilder mesh, Colour colour, float bottom)
    {
        mesh.Paint = Materials.Pine.WithGloss(.4f);
        mesh.AddPole(radius: .065f, bottom, HandleTop, segments: 9);
        mesh.Paint = colour;
        mesh.AddPole(radius: .09f, bottom: 1.95f, top: HandleTop + .05f, segments: 9);
    }

    /// <summary>Adds a triangular grip to the top of a long handle.</summary>
    static void DrawGrip(MeshBuilder mesh)
    {
        mesh.ForBothSides(.16f, x => mesh.AddTube(radius: .06f, segments: 7, new(x * .2f, HandleTop, 0), new(x, HandleTop + .2f, 0)));
        mesh.AddCrossbar(radius: .065f, left: -.2f, right: .2f, segments: 7, y: HandleTop + .22f);
    }
}
