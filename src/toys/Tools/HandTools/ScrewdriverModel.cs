namespace Toybox.Toys.Tools;

/// <summary>3D model of a screwdriver.</summary>
static class ScrewdriverModel
{
    /// <summary>Draws a screwdriver that stands on its handle.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var handle = mesh.CreateSmoothProfile(
            new(0, 0), new(.12f, .02f), new(.16f, .14f), new(.13f, .3f), new(.155f, .42f), new(.1f, .54f), new(.07f, .58f));
        mesh.SetPaint(colour).AddRevolved(segments: 18, handle);
        if (mesh.Level != DetailLevel.Far) DrawRidges(mesh.SetPaint(Palette.Milk));
        DrawBlade(mesh.SetPaint(Materials.Steel));
    }

    static void DrawRidges(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(5))
            mesh.AddBox(direction.X * .145f, .2f, direction.Y * .145f, size: new(.035f, .22f, .035f), edgeRadius: .015f, steps: 1);
    }

    static void DrawBlade(MeshBuilder mesh)
    {
        mesh.AddPole(radius: .045f, bottom: .5f, top: 1.05f, segments: 8);
        mesh.AddBox(0, 1.1f, 0, size: new(.13f, .12f, .05f), edgeRadius: .02f, steps: 1);
    }
}
