using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a berry muffin.</summary>
static class MuffinModel
{
    static readonly Vector3[] berryPositions =
    [
        new(-.4f, 1.55f, -.62f), new(.38f, 1.68f, -.5f), new(.05f, 1.4f, -.9f),
        new(0, 1.88f, 0), new(.78f, 1.4f, -.35f), new(-.8f, 1.42f, -.2f),
    ];

    /// <summary>Creates a berry muffin with the given number of bites taken out.</summary>
    public static Model Create(Colour berries, int bites)
    {
        var top = Sdf.Ellipsoid(1.02f, .75f, 1.02f).At(0, 1.15f, 0).IntersectedWith(blendDistance: .1f, Sdf.Above(.85f));
        var dough = new FoodPart(top, GoldenCrust.WithGloss(.25f), SpongeCake.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, 1.2f, 0), halfSize: new(1, .7f, 1)), DrawPaperAndBerries);

        void DrawPaperAndBerries(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.2f))
                .AddTaperedCylinder(bottomRadius: .62f, topRadius: .86f, height: .95f, edgeRadius: .04f, segments: 24);
            if (bites > 0) return;
            mesh.SetPaint(berries);
            foreach (var position in berryPositions) mesh.AddSphere(position, radius: .13f, detail: 3);
        }
    }
}
