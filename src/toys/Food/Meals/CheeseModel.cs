using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>Model of a piece of cheese with holes.</summary>
static class CheeseModel
{
    /// <summary>Creates the model of a wedge of cheese with holes.</summary>
    public static Model Create()
    {
        Shape[] holes =
        [
            Sdf.Sphere(.25f).At(-.55f, .55f, -.93f),
            Sdf.Sphere(.17f).At(.3f, .72f, -.93f),
            Sdf.Sphere(.2f).At(.62f, .32f, -.93f),
            Sdf.Sphere(.12f).At(-.05f, .24f, -.92f),
            Sdf.Sphere(.2f).At(.05f, 1.08f, -.3f),
            Sdf.Sphere(.15f).At(-.6f, 1.08f, .15f),
        ];
        var wedge = Sdf.Box(1.35f, .52f, .9f, cornerRadius: .1f).At(0, .52f, 0)
            .IntersectedWith(blendDistance: .1f, Sdf.HalfSpace(new(.62f, 0, .8f), height: .34f));
        var holeWalls = Sdf.SmoothUnion(blendDistance: 0, [.. holes.Select(hole => hole.Inflated(.02f))]);
        FoodPart cheese = new(wedge.SubtractedBy(blendDistance: .05f, Sdf.SmoothUnion(blendDistance: 0, holes)), Cheese.WithGloss(.5f),
            PaintRegions: [new(holeWalls, Cheese.Mix(Palette.Carrot, .3f).WithGloss(.4f))], CellSize: .085f);
        return FoodModel.Create([cheese]);
    }
}
