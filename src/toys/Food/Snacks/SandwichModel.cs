using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a sandwich.</summary>
static class SandwichModel
{
    /// <summary>
    /// Creates the model of half a sandwich, with the filling facing the camera and the given number of bites taken out from the right end.
    /// </summary>
    public static Model Create(int bites)
    {
        const float Front = -.7f;
        PaintRegion crust = new(GetDistanceFromCrust, Crust.WithGloss(.2f));
        FoodPart[] layers =
        [
            new(CreateLayer(bottom: 0, top: .36f), Crumb.WithGloss(.1f), PaintRegions: [crust]),
            new(CreateWavyLayer(.36f, .48f, overhang: .1f), Lettuce.WithGloss(.5f), CellSize: .07f),
            new(CreateLayer(.46f, .6f, overhang: .04f), Palette.Poppy, CellSize: .07f),
            new(CreateLayer(.58f, .7f, overhang: .1f), Cheese.WithGloss(.5f), CellSize: .07f),
            new(CreateLayer(.7f, 1.06f), Crumb.WithGloss(.1f), PaintRegions: [crust]),
        ];
        return FoodModel.Create(layers, Bites.FromEnd(bites, direction: -Vector3.UnitX, start: -1.35f, length: .45f, halfWidth: 1));

        // Creates a layer of the sandwich: a square slice, cut in half along its diagonal.
        static Shape CreateLayer(float bottom, float top, float overhang = 0)
        {
            float halfHeight = (top - bottom) / 2;
            return Sdf.Box(1.05f + overhang, halfHeight, 1.05f + overhang, cornerRadius: MathF.Min(.09f, halfHeight)).Rotated(y: 45)
                .At(0, (bottom + top) / 2, Front)
                .IntersectedWith(blendDistance: .04f, Sdf.HalfSpace(-Vector3.UnitZ, overhang - Front));
        }

        static Shape CreateWavyLayer(float bottom, float top, float overhang)
        {
            // Factor that corrects the signed distances, which are overestimated on the steep slopes of the waves.
            const float DistanceFactor = .8f;
            var layer = CreateLayer(bottom, top, overhang);
            return point => layer(point with { Y = point.Y + .05f * MathF.Sin(point.X * 7) }) * DistanceFactor;
        }

        static float GetDistanceFromCrust(Vector3 position)
        {
            const float SquareRootOfTwo = 1.414f;
            float distanceFromCentre = (MathF.Abs(position.X) + MathF.Abs(position.Z - Front)) / SquareRootOfTwo;
            return -(distanceFromCentre - .95f);
        }
    }
}
