using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>Procedural 3D model of a strawberry.</summary>
static class StrawberryModel
{
    /// <summary>Creates the model of a strawberry, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        var shape = Sdf.Ellipsoid(1, 1.04f, 1).Tapered(-1, .5f, .6f, 1.04f).At(0, 1.02f, 0);
        FoodPart strawberry = new(shape, Palette.Poppy, Palette.Blossom.Mix(Palette.Milk, .4f).WithGloss(.4f));
        var eaten = Bites.FromBall(bites, centre: new(0, 1.1f, 0), halfSize: new(.85f, .9f, .85f));
        return FoodModel.Create([strawberry], eaten, mesh =>
        {
            if (mesh.Level != DetailLevel.Far) DrawSeeds(mesh);
            DrawLeaves(mesh);
        });

        void DrawSeeds(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .3f));
            foreach (var direction in Sdf.PointsOnSphere(42, minHeight: -.8f))
            {
                bool isBelowLeaves = direction.Y >= .62f;
                // Bites are always at the front.
                bool isEaten = bites > 0 && direction.Z <= 0;
                if (isBelowLeaves || isEaten) continue;
                var position = shape.FindSurfacePoint(new(0, 1, 0), direction);
                mesh.AddSphere(position, radii: new(.045f, .075f, .045f), detail: 2);
            }
        }
    }

    static void DrawLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Green.WithGloss(.5f));
        for (int yaw = 0; yaw < 360; yaw += 60)
            using (mesh.PushTransform(new Vector3(0, 2.07f, 0), yaw, roll: -14))
                mesh.AddSphere(new(.46f, 0, 0), radii: new(.46f, .08f, .22f), detail: 4);
        mesh.AddTube(radius: .07f, segments: 7, new(0, 1.95f, 0), new(.06f, 2.4f, 0));
    }
}
