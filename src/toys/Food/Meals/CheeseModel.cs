using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a piece of cheese with holes.</summary>
static class CheeseModel
{
    /// <summary>Creates the model of a wedge of cheese with holes.</summary>
    public static Model Create()
    {
        const float HalfHeight = .52f, FrontZ = -.93f, TopY = 1.08f;
        Shape[] holes =
        [
            Sdf.Sphere(.25f).At(-.55f, .55f, FrontZ),
            Sdf.Sphere(.17f).At(.3f, .72f, FrontZ),
            Sdf.Sphere(.2f).At(.62f, .32f, FrontZ),
            Sdf.Sphere(.12f).At(-.05f, .24f, FrontZ + .01f),
            Sdf.Sphere(.2f).At(.05f, TopY, -.3f),
            Sdf.Sphere(.15f).At(-.6f, TopY, .15f),
        ];
        var wedge = Sdf.Box(1.35f, HalfHeight, .9f, cornerRadius: .1f).At(0, HalfHeight, 0)
            .IntersectedWith(blendDistance: .1f, Sdf.HalfSpace(new(.62f, 0, .8f), height: .34f));
        var holeWalls = Sdf.SmoothUnion(blendDistance: 0, [.. holes.Select(hole => hole.Inflated(.02f))]);
        FoodPart cheese = new(wedge.SubtractedBy(blendDistance: .05f, Sdf.SmoothUnion(blendDistance: 0, holes)), Cheese.WithGloss(.5f),
            PaintRegions: [new(holeWalls, Cheese.Mix(Palette.Carrot, .3f).WithGloss(.4f))], CellSize: .085f);
        return FoodModel.Create([cheese]);
    }
}
