using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a doughnut.</summary>
static class DoughnutModel
{
    const float Radius = .66f;
    const float DoughRadius = .4f;
    const float GlazeRadius = .44f;

    static readonly Colour[] sprinkleColours = [Palette.Sky, Palette.Honey, Palette.Milk, Palette.Lime];

    // Angles of the sprinkles from the top of the ring, in degrees.
    static readonly int[] sprinkleTilts = [-52, -26, 0, 26, 52];

    /// <summary>Creates a doughnut with the given number of bites taken out.</summary>
    public static Model Create(Colour icing, int bites)
    {
        Paint inside = SpongeCake.WithGloss(.15f);
        var ring = Sdf.Torus(Radius, DoughRadius).At(0, DoughRadius, 0);
        var glaze = Sdf.Torus(Radius, GlazeRadius).IntersectedWith(blendDistance: .06f, GetDistanceBelowGlaze).At(0, DoughRadius, 0);
        FoodPart[] parts = [new(ring, GoldenCrust.WithGloss(.4f), inside), new(glaze, icing, inside, CellSize: .07f)];
        return FoodModel.Create(parts, Bites.FromRim(bites, radius: 1.02f), mesh => DrawSprinkles(mesh, isBitten: bites > 0));
    }

    // Returns the distance of a point below the wavy lower edge of the glaze. Negative for points above the edge.
    static float GetDistanceBelowGlaze(Vector3 point) => -(point.Y - .02f - .09f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 7));

    static void DrawSprinkles(MeshBuilder mesh, bool isBitten)
    {
        const int Count = 30;
        // Limits the sprinkles of a bitten doughnut to the back, which the bites do not reach.
        const float MinDepthOfBitten = .35f;
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < Count; i++)
        {
            var direction = Angle.Direction(i * GroundPlan.GoldenAngle);
            if (isBitten && direction.Y < MinDepthOfBitten) continue;
            var offset = Angle.Direction(90 - sprinkleTilts[i % sprinkleTilts.Length]) * GlazeRadius;
            var position = (direction * (Radius + offset.X)).AtHeight(DoughRadius + .01f + offset.Y);
            mesh.Paint = sprinkleColours[i % sprinkleColours.Length];
            using (mesh.PushTransform(position, yaw: i * 70)) mesh.AddBox(new(.14f, .045f, .05f), edgeRadius: .02f, steps: 1);
        }
    }
}
