namespace Toybox.Toys.Tools;

/// <summary>Model of a clinical thermometer.</summary>
static class ThermometerModel
{
    /// <summary>Draws a clinical thermometer.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.CreateRoundedRectangle(.13f, -.14f, .28f, .14f, 1.5f), thickness: .13f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddSphere(new(0, .19f, 0), radius: .19f, detail: 6);
        mesh.AddTube(radius: .045f, segments: 7, new(0, .25f, -.06f), new(0, 1.05f, -.06f));
        if (mesh.Level != DetailLevel.Far) DrawScale();
        mesh.Paint = Palette.Milk;
        mesh.AddSphere(new(-.06f, .25f, -.16f), new Vector3(.04f, .05f, .03f), detail: 2);

        void DrawScale()
        {
            mesh.Paint = Palette.Night;
            for (int i = 0; i < 5; i++)
            {
                float width = i % 2 == 0 ? .07f : .045f;
                mesh.AddBox(.085f, .52f + i * .19f, -.065f, new(width, .02f, .02f), edgeRadius: .008f, steps: 1);
            }
        }
    }
}
