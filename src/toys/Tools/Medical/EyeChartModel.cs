namespace Toybox.Toys.Tools;

/// <summary>Model of an eye chart with pictures instead of letters.</summary>
static class EyeChartModel
{
    /// <summary>Adds an eye chart with pictures instead of letters to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawStand();
        using var _ = mesh.PushTransform(0, 1, 0);
        DrawBoard();
        DrawSign(0, 1.78f, radius: .3f, kind: 0);
        DrawSign(-.33f, 1.16f, radius: .2f, kind: 1);
        DrawSign(.33f, 1.16f, radius: .2f, kind: 3);
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = -1; i < 2; i++) DrawSign(i * .42f, .7f, radius: .14f, (i + 3) % 4);
        for (int i = 0; i < 4; i++) DrawSign((i - 1.5f) * .32f, .36f, radius: .09f, i);

        void DrawStand()
        {
            mesh.Paint = Materials.Steel;
            mesh.AddTube(radius: .05f, segments: 7, new(0, .1f, .2f), new(0, 1.1f, .12f));
            mesh.Paint = Materials.MintPlastic;
            mesh.AddRevolved(new(0, 0, .2f), segments: 24, edgeRadius: .05f, new(0, 0), new(.55f, 0), new(.5f, .1f), new(0, .12f));
        }

        void DrawBoard()
        {
            mesh.Paint = Materials.MintPlastic;
            mesh.AddExtruded(mesh.CreateRoundedRectangle(.14f, -.85f, 0, .85f, 2.3f), thickness: .14f, edgeRadius: .05f);
            mesh.Paint = Palette.Milk.WithGloss(.2f);
            mesh.AddBox(0, 1.15f, -.05f, new(1.5f, 2.1f, .1f), edgeRadius: .04f);
        }

        void DrawSign(float x, float y, float radius, int kind)
        {
            var (colour, outline) = kind switch
            {
                0 => (Palette.Poppy, Symbols.CreateHeart(mesh, radius)),
                1 => (Palette.Ocean, Symbols.CreateStar(mesh, radius)),
                2 => (Palette.Carrot, Outline.Circle(default, radius * .85f, mesh.GetStepCount(20, min: 10))),
                _ => (Palette.Leaf, Garden.CreatePetals(mesh, 5, radius * .45f, radius)),
            };
            mesh.Paint = colour;
            mesh.AddExtruded(new(x, y, -.11f), outline, thickness: .05f, edgeRadius: .018f);
        }
    }
}
