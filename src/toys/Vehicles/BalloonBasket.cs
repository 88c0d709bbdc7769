namespace Toybox.Toys.Vehicles;

/// <summary>3D model of the wicker basket of a hot-air balloon.</summary>
static class BalloonBasket
{
    public const float Height = 1.2f;

    public static void Draw(MeshBuilder mesh)
    {
        const float Width = 2.5f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.3f);
        mesh.AddStandingBox(new(Width - .1f, .16f, Width - .1f), edgeRadius: .06f, steps: 1);
        int rows = mesh.Level == DetailLevel.Far ? 1 : 4;
        float rowHeight = Height / rows;
        for (int row = 0; row < rows; row++)
        {
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f + row % 2 * .2f).Mix(Palette.Straw, .15f).WithGloss(.3f);
            AddSquare(y: (row + .5f) * rowHeight, Width + .12f, rowHeight + .03f, thickness: .24f, edgeRadius: .11f);
        }
        mesh.Paint = Palette.Cocoa;
        AddSquare(y: Height, Width + .3f, height: .2f, thickness: .34f, edgeRadius: .1f);

        void AddSquare(float y, float length, float height, float thickness, float edgeRadius)
        {
            mesh.ForBothSides(Width / 2, offset =>
            {
                mesh.AddBox(0, y, offset, size: new(length, height, thickness), edgeRadius);
                mesh.AddBox(offset, y, 0, size: new(thickness, height, length), edgeRadius);
            });
        }
    }
}
