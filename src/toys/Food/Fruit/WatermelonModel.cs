using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a whole watermelon with dark stripes.</summary>
static class WatermelonModel
{
    /// <summary>Creates the model of a whole watermelon with dark stripes.</summary>
    public static Model Create()
    {
        PaintRegion stripes = new(GetStripeDistance, Palette.Pine);
        FoodPart watermelon = new(Sdf.Ellipsoid(1.16f, .95f, 1).At(0, .93f, 0), Palette.Leaf, PaintRegions: [stripes]);
        return FoodModel.Create([watermelon], drawDetails: DrawStalk);

        static void DrawStalk(MeshBuilder mesh) => mesh.SetPaint(Stalk.Mix(Palette.Leaf, .5f))
            .AddTube(radius: .07f, segments: 7, new(0, 1.75f, 0), new(.02f, 2, 0), new(.25f, 2.06f, 0));

        // Returns the signed distance from the nearest of the watermelon's nine wavy stripes.
        static float GetStripeDistance(Vector3 position)
        {
            float angle = MathF.Atan2(position.Z, position.X) + .12f * MathF.Sin(position.Y * 9);
            float radius = MathF.Max(new Vector2(position.X, position.Z).Length(), .3f);
            return MathF.Abs(MathF.IEEERemainder(angle, MathF.Tau / 9)) * radius - .11f;
        }
    }
}
