using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a chocolate chip biscuit.</summary>
static class BiscuitModel
{
    /// <summary>Creates a round chocolate chip biscuit with the given number of bites taken out.</summary>
    public static Model Create(Colour drops, int bites)
    {
        var dough = new FoodPart(Sdf.Cylinder(radius: 1, halfHeight: .15f, cornerRadius: .13f).At(0, .16f, 0), GoldenCrust.WithGloss(.2f),
            SpongeCake.WithGloss(.1f));
        return FoodModel.Create([dough], Bites.FromRim(bites, radius: 1), DrawDrops);

        void DrawDrops(MeshBuilder mesh)
        {
            mesh.SetPaint(drops);
            (float X, float Z)[] positions =
                [(-.4f, .45f), (.35f, .5f), (0, .05f), (-.62f, -.1f), (.6f, -.02f), (-.3f, -.5f), (.28f, -.48f)];
            foreach (var (x, z) in positions)
                if (!IsEaten(x, z)) mesh.AddSphere(new(x, .31f, z), radii: new(.14f, .11f, .14f), detail: 3);
        }

        // Returns whether a position has been bitten off. The first bite removes the front on the right, and the second one the rest of the
        // front.
        bool IsEaten(float x, float z)
        {
            bool isInFront = z <= .2f;
            return bites > 0 && isInFront && (bites > 1 || x >= 0);
        }
    }
}
