namespace Toybox.Toys.Tools;

/// <summary>3D model of a garden trowel.</summary>
static class TrowelModel
{
    /// <summary>Adds a garden trowel to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 14,
            mesh.CreateSmoothProfile(new(0, 0), new(.08f, .02f), new(.1f, .12f), new(.075f, .34f), new(.06f, .45f)));
        mesh.Paint = Materials.Steel;
        mesh.AddTube(radius: .035f, segments: 7, new(0, .42f, 0), new(0, .62f, .02f));
        var blade = mesh.RoundedOutline(radius: .07f, new(-.16f, .6f), new(.16f, .6f), new(.17f, .85f), new(0, 1.12f), new(-.17f, .85f));
        mesh.AddExtruded(blade, thickness: .07f, edgeRadius: .03f);
    }
}
