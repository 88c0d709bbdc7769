namespace Toybox.Toys.Playthings;

/// <summary>3D model of a lantern with a handle.</summary>
static class LanternModel
{
    /// <summary>Draws a lantern that stands on the ground.</summary>
    public static void Draw(MeshBuilder mesh, Colour metal)
    {
        mesh.AddLantern(metal);
        mesh.Paint = metal;
        DrawHandle(mesh);
        DrawBars(mesh);
    }

    static void DrawHandle(MeshBuilder mesh) => mesh.AddTube(radius: .03f, segments: 6,
        new(-.26f, .5f, 0), new(-.3f, .95f, 0), new(-.2f, 1.13f, 0), new(0, 1.2f, 0), new(.2f, 1.13f, 0), new(.3f, .95f, 0),
        new(.26f, .5f, 0));

    static void DrawBars(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(4, startAngle: 45))
            mesh.AddTube(radius: .025f, segments: 5, direction.AtRadius(.21f, .06f), direction.AtRadius(.21f, .58f));
    }
}
