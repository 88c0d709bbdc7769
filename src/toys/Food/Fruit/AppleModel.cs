using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of an apple.</summary>
static class AppleModel
{
    /// <summary>Creates the model of an apple, with the given number of bites taken out.</summary>
    public static Model Create(Colour skin, int bites)
    {
        var shape = Sdf.Ellipsoid(1, .92f, 1).Tapered(-.9f, .84f, .6f, 1.02f).At(0, .9f, 0)
            .SubtractedBy(blendDistance: .3f, Sdf.Sphere(.24f).At(0, 1.86f, 0))
            .SubtractedBy(blendDistance: .2f, Sdf.Sphere(.2f).At(0, -.12f, 0));
        FoodPart apple = new(shape, skin, FruitFlesh.WithGloss(.4f));
        return FoodModel.Create([apple], Bites.FromBall(bites, centre: new(0, .9f, 0), halfSize: new(1, .9f, 1)), DrawStemAndPip);

        void DrawStemAndPip(MeshBuilder mesh)
        {
            bool showsCore = bites > 1;
            mesh.DrawAt(new(0, 1.78f, 0), FruitStem.Draw);
            if (showsCore) mesh.SetPaint(Palette.Cocoa).AddSphere(new(-.04f, .95f, -.3f), radii: new(.07f, .13f, .07f), detail: 3);
        }
    }
}
