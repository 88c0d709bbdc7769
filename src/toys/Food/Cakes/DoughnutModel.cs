using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>Model of a doughnut.</summary>
static class DoughnutModel
{
    /// <summary>Creates the model of a doughnut, with the given number of bites taken out.</summary>
    public static Model Create(Colour icing, int bites)
    {
        const float Radius = .66f, DoughRadius = .4f, GlazeRadius = .44f;
        Paint inside = SpongeCake.WithGloss(.15f);
        var ring = Sdf.Torus(Radius, DoughRadius).At(0, DoughRadius, 0);
        var glaze = Sdf.Torus(Radius, GlazeRadius).IntersectedWith(blendDistance: .06f, GetDistanceBelowGlaze).At(0, DoughRadius, 0);
        FoodPart[] parts = [new(ring, GoldenCrust.WithGloss(.4f), inside), new(glaze, icing, inside, CellSize: .07f)];
        return FoodModel.Create(parts, Bites.FromRim(bites, radius: 1.02f), DrawSprinkles);

        // The lower edge of the doughnut's glaze has seven waves.
        static float GetDistanceBelowGlaze(Vector3 point) => -(point.Y - .02f - .09f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 7));

        void DrawSprinkles(MeshBuilder mesh)
        {
            if (mesh.Level == DetailLevel.Far) return;
            Colour[] colours = [Palette.Sky, Palette.Honey, Palette.Milk, Palette.Lime];
            int[] tilts = [-52, -26, 0, 26, 52];
            for (int i = 0; i < 30; i++)
            {
                var direction = Angle.Direction(i * GroundPlan.GoldenAngle);
                bool isEaten = bites > 0 && direction.Y < .35f;
                if (isEaten) continue;
                var offset = Angle.Direction(90 - tilts[i % tilts.Length]) * GlazeRadius;
                var position = (direction * (Radius + offset.X)).AtHeight(DoughRadius + .01f + offset.Y);
                mesh.Paint = colours[i % colours.Length];
                using (mesh.PushTransform(position, yaw: i * 70)) mesh.AddBox(new(.14f, .045f, .05f), edgeRadius: .02f, steps: 1);
            }
        }
    }
}
