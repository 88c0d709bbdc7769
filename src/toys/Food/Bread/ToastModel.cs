using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a slice of toast.</summary>
static class ToastModel
{
    /// <summary>Creates a flat slice of toast with the given number of bites taken out.</summary>
    /// <param name="spread">Colour of the butter, jam or honey, or null for plain toast.</param>
    public static Model Create(Colour? spread, int bites)
    {
        var slice = CreateFlatSlice(halfHeight: .2f, inset: 0).At(0, .2f, 0);
        // The toasted area extends above and below the slice, so that only the crust is excluded.
        var toastedArea = CreateFlatSlice(halfHeight: 3, inset: .14f);
        FoodPart toast = new(slice, Crust.WithGloss(.2f), Crumb.WithGloss(.1f), [new(toastedArea, Toast.WithGloss(.1f))]);
        FoodPart[] parts = spread is { } colour ? [toast, CreateSpread(colour)] : [toast];
        return FoodModel.Create(parts, Bites.FromRim(bites, radius: 1.05f));
    }

    static FoodPart CreateSpread(Colour colour)
    {
        var blob = Sdf.SmoothUnion(blendDistance: .2f,
            Sdf.Ellipsoid(.62f, .1f, .7f),
            Sdf.Ellipsoid(.35f, .1f, .3f).At(.4f, 0, .35f),
            Sdf.Ellipsoid(.3f, .1f, .3f).At(-.35f, 0, -.45f));
        return new(blob.At(0, .42f, .05f), colour, CellSize: .07f);
    }

    // Returns the shape of a slice of bread that lies flat with its top at the back.
    static Shape CreateFlatSlice(float halfHeight, float inset)
    {
        float rounding = MathF.Min(halfHeight, .12f);
        var body = Sdf.Box(.84f - inset, halfHeight, .95f - inset, rounding);
        var top = Sdf.Box(1 - inset, halfHeight, .36f - inset * .5f, rounding).At(0, 0, .6f);
        return Sdf.SmoothUnion(blendDistance: .12f, body, top);
    }
}
