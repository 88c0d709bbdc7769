using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a pear.</summary>
static class PearModel
{
    /// <summary>Creates the model of a pear, with the given number of bites taken out.</summary>
    public static Model Create(Colour skin, int bites)
    {
        var shape = Sdf.SmoothUnion(blendDistance: .75f, Sdf.Sphere(.92f).At(0, .9f, 0), Sdf.Sphere(.46f).At(0, 1.84f, 0));
        FoodPart pear = new(shape, skin, FruitFlesh.WithGloss(.4f));
        return FoodModel.Create([pear], Bites.FromBall(bites, centre: new(0, 1, 0), halfSize: new(.95f, 1, .95f)),
            mesh => mesh.DrawAt(new(0, 2.2f, 0), FruitStem.Draw));
    }
}
