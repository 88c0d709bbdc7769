using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a chocolate bar.</summary>
static class ChocolateBarModel
{
    /// <summary>Creates the model of a half-unwrapped chocolate bar, with the given number of bites taken out.</summary>
    /// <param name="paper">Colour of the wrapper.</param>
    public static Model Create(Colour paper, int bites)
    {
        const float ColumnSpacing = .64f, RowSpacing = .72f;
        Shape slab = Sdf.Box(1, .16f, 1.5f, cornerRadius: .08f).At(0, .16f, 0);
        Shape piece = Sdf.Box(.27f, .09f, .28f, cornerRadius: .07f);
        FoodPart bar = new(slab.UnionWith(blendDistance: .05f, GetDistanceFromPieces), Chocolate.WithGloss(.6f),
            Palette.Cocoa.WithGloss(.3f), CellSize: .1f);
        var eaten = Bites.FromEnd(bites, direction: -Vector3.UnitZ, start: -1.65f, length: .34f, halfWidth: 1.1f);
        return FoodModel.Create([bar], eaten, DrawWrapper);

        // Returns the signed distance from the nearest of the bar's twelve pieces. All pieces are copies of the first (domain repetition).
        float GetDistanceFromPieces(Vector3 point)
        {
            float column = Math.Clamp(MathF.Round(point.X / ColumnSpacing), -1, 1);
            float row = Math.Clamp(MathF.Round(point.Z / RowSpacing + .5f), -1, 2);
            return piece(new(point.X - ColumnSpacing * column, point.Y - .34f, point.Z + .02f - RowSpacing * (row - .5f)));
        }

        void DrawWrapper(MeshBuilder mesh)
        {
            mesh.SetPaint(paper).AddStandingBox(0, -.02f, -.72f, size: new(2.2f, .5f, 1.7f), edgeRadius: .07f);
            mesh.SetPaint(Materials.StainlessSteel).AddStandingBox(0, 0, .18f, size: new(2.14f, .42f, .2f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Milk)
                .AddFlatPlate(new(0, .5f, -.75f), Symbols.CreateStar(mesh, radius: .42f), thickness: .06f, edgeRadius: .02f);
        }
    }
}
