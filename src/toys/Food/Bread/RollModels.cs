using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D models of rolls and croissants.</summary>
static class RollModels
{
    /// <summary>Creates a round roll with a cross-cut crust, with the given number of bites taken out.</summary>
    public static Model CreateRoll(int bites)
    {
        var roll = Sdf.Ellipsoid(1.05f, .75f, 1.05f).At(0, .62f, 0)
            .IntersectedWith(blendDistance: .2f, Sdf.Above(0))
            .SubtractedBy(blendDistance: .1f, Sdf.Box(.8f, .1f, .05f, cornerRadius: .04f).At(0, 1.38f, 0))
            .SubtractedBy(blendDistance: .1f, Sdf.Box(.05f, .1f, .8f, cornerRadius: .04f).At(0, 1.38f, 0));
        var dough = new FoodPart(roll, GoldenCrust.WithGloss(.35f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .7f, 0), halfSize: new(1, .7f, 1)));
    }

    /// <summary>Creates a croissant with both ends towards the camera, with the given number of bites taken out.</summary>
    public static Model CreateCroissant(int bites)
    {
        // Rolls of dough that form the right half of the croissant. The left half is a mirror image.
        Shape[] rolls = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var direction = Angle.Direction(90 - i * 22);
            float thickness = .56f - i * .09f;
            return Sdf.Ellipsoid(thickness * .95f, thickness, thickness * 1.05f).Rotated(y: i * 22)
                .At(direction.X * 1.12f, thickness * .92f, direction.Y * 1.12f - .9f);
        })];
        FoodPart dough = new(Sdf.SmoothUnion(blendDistance: .1f, rolls).Mirrored(), GoldenCrust.WithGloss(.45f), Crumb.WithGloss(.1f),
            CellSize: .1f);
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .5f, .1f), halfSize: new(.9f, .5f, .5f)));
    }
}
