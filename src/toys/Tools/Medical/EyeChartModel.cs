namespace Toybox.Toys.Tools;

/// <summary>3D model of an eye chart with pictures instead of letters.</summary>
static class EyeChartModel
{
    /// <summary>Adds an eye chart with pictures instead of letters to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawStand();
        using var _ = mesh.PushTransform(0, 1, 0);
        DrawBoard();
        DrawRow(y: 1.78f, radius: .3f, spacing: 0, Sign.Heart);
        DrawRow(y: 1.16f, radius: .2f, spacing: .66f, Sign.Star, Sign.Flower);
        if (mesh.Level == DetailLevel.Far) return;
        DrawRow(y: .7f, radius: .14f, spacing: .42f, Sign.Dot, Sign.Flower, Sign.Heart);
        DrawRow(y: .36f, radius: .09f, spacing: .32f, Sign.Heart, Sign.Star, Sign.Dot, Sign.Flower);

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
            var board = mesh.CreateRoundedRectangle(.14f, left: -.85f, bottom: 0, right: .85f, top: 2.3f);
            mesh.AddExtruded(board, thickness: .14f, edgeRadius: .05f);
            mesh.Paint = Palette.Milk.WithGloss(.2f);
            mesh.AddBox(0, 1.15f, -.05f, size: new(1.5f, 2.1f, .1f), edgeRadius: .04f);
        }

        void DrawRow(float y, float radius, float spacing, params Sign[] signs) =>
            mesh.DrawInRow(signs.Length, spacing, i => DrawSign(signs[i], y, radius));

        void DrawSign(Sign sign, float y, float radius)
        {
            var (colour, outline) = sign switch
            {
                Sign.Heart => (Palette.Poppy, Symbols.CreateHeart(mesh, radius)),
                Sign.Star => (Palette.Ocean, Symbols.CreateStar(mesh, radius)),
                Sign.Dot => (Palette.Carrot, Outline.Circle(default, radius * .85f, mesh.GetStepCount(20, min: 10))),
                _ => (Palette.Leaf, Garden.CreatePetals(mesh, 5, radius * .45f, radius)),
            };
            mesh.Paint = colour;
            mesh.AddExtruded(new(0, y, -.11f), outline, thickness: .05f, edgeRadius: .018f);
        }
    }

    /// <summary>Picture on the eye chart, used instead of a letter.</summary>
    enum Sign
    {
        Heart, Star, Dot, Flower,
    }
}
