using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a baguette.</summary>
static class BaguetteModel
{
    /// <summary>Creates a baguette along the x axis, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        var loaf = Sdf.Capsule(new(-1.65f, .45f, 0), new(1.65f, .45f, 0), radius: .4f, endRadius: .4f)
            .UnionWith(blendDistance: .5f, Sdf.Ellipsoid(1.5f, .5f, .52f).At(0, .48f, 0));
        var dough = new FoodPart(loaf, GoldenCrust.Mix(Crust, .3f).WithGloss(.35f), Crumb.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromBall(bites, centre: new(0, .5f, 0), halfSize: new(1.6f, .5f, .5f)), DrawCuts);

        void DrawCuts(MeshBuilder mesh)
        {
            const int CutCount = 5;
            if (bites > 0) return;
            mesh.SetPaint(Crumb.Mix(GoldenCrust, .35f).WithGloss(.2f));
            for (int i = 0; i < CutCount; i++)
                using (mesh.PushTransform(new Vector3((i - CutCount / 2) * .62f, .955f, 0), yaw: 48))
                    mesh.AddSphere(default, radii: new(.1f, .07f, .42f), detail: 4);
        }
    }
}
