using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a burger.</summary>
static class BurgerModel
{
    // Position and height of the upper half of the bun.
    const float DomeBottom = 1.08f;
    const float DomeHeight = .82f;

    static readonly Paint bun = GoldenCrust.WithGloss(.5f);
    static readonly Paint bunInside = Crumb.WithGloss(.1f);

    /// <summary>Creates the model of a burger, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        var lowerBun = CreateDisc(y: .2f, radius: .98f, halfHeight: .2f, cornerRadius: .16f);
        var patty = CreateDisc(y: .66f, radius: 1.02f, halfHeight: .15f, cornerRadius: .13f);
        var cheese = Sdf.Box(.86f, .05f, .86f, cornerRadius: .04f).Rotated(y: 20).At(0, .86f, 0);
        var tomato = CreateDisc(y: .95f, radius: .9f, halfHeight: .07f, cornerRadius: .05f);
        var upperBun = Sdf.Ellipsoid(1, DomeHeight, 1).At(0, DomeBottom, 0)
            .IntersectedWith(blendDistance: .1f, Sdf.Above(DomeBottom - .04f));
        FoodPart[] layers =
        [
            new(lowerBun, bun, bunInside),
            new(CreateLettuceLeaf(y: .46f), Lettuce.WithGloss(.5f), CellSize: .07f, IsDetail: true),
            new(patty, Meat.WithGloss(.3f), InnerPaint: Meat.Mix(Palette.Poppy, .15f).WithGloss(.2f)),
            new(cheese, Cheese.WithGloss(.6f), CellSize: .06f),
            new(tomato, Palette.Poppy, CellSize: .07f, IsDetail: true),
            new(upperBun, bun, bunInside),
        ];
        return FoodModel.Create(layers, Bites.FromRim(bites, radius: 1.05f), mesh => DrawSesameSeeds(mesh, isBitten: bites > 0));
    }

    static Shape CreateDisc(float y, float radius, float halfHeight, float cornerRadius) =>
        Sdf.Cylinder(radius, halfHeight, cornerRadius).At(0, y, 0);

    static Shape CreateLettuceLeaf(float y)
    {
        // Factor that corrects the signed distances, which are overestimated on the steep slopes of the frills.
        const float DistanceFactor = .7f;
        var disc = Sdf.Cylinder(radius: 1.08f, halfHeight: .07f, cornerRadius: .06f);
        return point =>
        {
            float height = y + .07f * MathF.Sin(MathF.Atan2(point.Z, point.X) * 9);
            return disc(point - new Vector3(0, height, 0)) * DistanceFactor;
        };
    }

    static void DrawSesameSeeds(MeshBuilder mesh, bool isBitten)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .3f));
        foreach (var direction in Sdf.PointsOnSphere(24, minHeight: .25f))
        {
            // Bitten burgers have seeds only at the back, where the bites do not reach.
            if (isBitten && direction.Z <= .1f) continue;
            var position = new Vector3(direction.X, DomeBottom + direction.Y * DomeHeight, direction.Z) * 1.01f;
            mesh.AddDot(position, direction, radius: .06f, detail: 2);
        }
    }
}
