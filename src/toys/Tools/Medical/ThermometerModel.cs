namespace Toybox.Toys.Tools;

/// <summary>3D model of a clinical thermometer.</summary>
static class ThermometerModel
{
    /// <summary>Adds an upright clinical thermometer with a red column to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        var tube = mesh.CreateRoundedRectangle(.13f, left: -.14f, bottom: .28f, right: .14f, top: 1.5f);
        mesh.SetPaint(Palette.Milk).AddExtruded(tube, thickness: .13f, edgeRadius: .05f);
        DrawBulbAndColumn(mesh.SetPaint(Palette.Poppy));
        if (mesh.Level != DetailLevel.Far) DrawScale(mesh.SetPaint(Palette.Night));
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.06f, .25f, -.16f), radii: new(.04f, .05f, .03f), detail: 2);
    }

    static void DrawBulbAndColumn(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, .19f, 0), radius: .19f, detail: 6);
        mesh.AddPole(radius: .045f, bottom: .25f, top: 1.05f, segments: 7, z: -.06f);
    }

    static void DrawScale(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
        {
            float width = i % 2 == 0 ? .07f : .045f;
            mesh.AddBox(.085f, .52f + i * .19f, -.065f, size: new(width, .02f, .02f), edgeRadius: .008f, steps: 1);
        }
    }
}
