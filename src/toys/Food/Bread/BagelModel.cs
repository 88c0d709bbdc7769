using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a bagel.</summary>
static class BagelModel
{
    /// <summary>Creates a bagel with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        var ring = Sdf.Torus(radius: .68f, tubeRadius: .42f).At(0, .42f, 0);
        var dough = new FoodPart(ring, GoldenCrust.WithGloss(.45f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromRim(bites, radius: 1), DrawSeeds);

        void DrawSeeds(MeshBuilder mesh)
        {
            if (bites > 0 || mesh.Level == DetailLevel.Far) return;
            mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .3f));
            (float Radius, float Height)[] rings = [(.6f, .79f), (.72f, .83f), (.84f, .79f)];
            foreach (var (i, direction) in Angle.Directions(16).Index())
            {
                var (radius, height) = rings[i % rings.Length];
                mesh.AddSphere(direction.AtRadius(radius, height), radii: new(.06f, .03f, .04f), detail: 2);
            }
        }
    }
}
