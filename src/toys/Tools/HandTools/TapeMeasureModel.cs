namespace Toybox.Toys.Tools;

/// <summary>3D model of a tape measure.</summary>
static class TapeMeasureModel
{
    /// <summary>Adds a tape measure to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawHousing();
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .3f);
        mesh.AddBox(-.82f, .06f, 0, size: new(1, .035f, .2f), edgeRadius: .012f, steps: 1);
        if (mesh.Level != DetailLevel.Far) DrawScale();
        mesh.Paint = Materials.Steel;
        mesh.AddBox(-1.32f, .1f, 0, size: new(.05f, .14f, .22f), edgeRadius: .02f, steps: 1);

        void DrawHousing()
        {
            mesh.Paint = colour;
            var outline = mesh.RoundedOutline(radius: .22f, new(-.36f, 0), new(.36f, 0), new(.36f, .45f), new(.1f, .7f), new(-.36f, .62f));
            mesh.AddExtruded(outline, thickness: .34f, edgeRadius: .1f);
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(0, .34f, -.17f)) mesh.AddUprightDisc(radius: .19f, thickness: .05f, edgeRadius: .02f, segments: 20);
        }

        void DrawScale()
        {
            mesh.Paint = Palette.Night;
            for (int i = 0; i < 8; i++)
            {
                float length = i % 4 == 0 ? .16f : .08f;
                mesh.AddBox(-.48f - i * .11f, .082f, -.04f, size: new(.02f, .012f, length), edgeRadius: .005f, steps: 1);
            }
        }
    }
}
