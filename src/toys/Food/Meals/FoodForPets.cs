namespace Toybox.Toys.Food;

/// <summary>3D models of pet bowls with food or water, a bone, and a seed ball for birds.</summary>
static class FoodForPets
{
    /// <summary>Adds a bowl filled with water to the mesh.</summary>
    public static void DrawWaterBowl(MeshBuilder mesh, Colour bowl)
    {
        DrawEmptyBowl(mesh, bowl);
        mesh.SetPaint(Materials.Water).AddLiquidSurface(y: .3f, radius: .45f, segments: 24);
    }

    /// <summary>Adds a bowl heaped with pet food to the mesh.</summary>
    public static void DrawFoodBowl(MeshBuilder mesh, Colour bowl, Colour food)
    {
        DrawEmptyBowl(mesh, bowl);
        var random = new Random(2);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 22 : 10, minHeight: .1f))
        {
            mesh.Paint = food.Mix(Palette.Cocoa, random.NextSingle() * .35f).WithGloss(.2f);
            mesh.AddSphere(new(direction.X * .36f, .26f + direction.Y * .17f, direction.Z * .36f),
                radii: new(.085f, .065f, .085f), detail: 2);
        }
        mesh.AddSphere(new(0, .27f, 0), radii: new(.38f, .13f, .38f), detail: 4);
    }

    /// <summary>Adds an empty pet bowl to the mesh, with a picture of a bone on its front.</summary>
    static void DrawEmptyBowl(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .06f,
            new(0, 0), new(.68f, 0), new(.5f, .36f), new(.44f, .36f), new(.4f, .28f), new(0, .26f));
        using (mesh.PushTransform(new Vector3(0, .19f, -.58f), pitch: 26, scale: .13f)) DrawBone(mesh, Palette.Milk);
    }

    /// <summary>Adds a bone to the mesh, about 2.4 units long and lying along the x axis.</summary>
    public static void DrawBone(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.4f))
            .AddTube(segments: 14, t => .2f + .12f * MathF.Pow(2 * t - 1, 4), new(-.85f, 0, 0), new(0, 0, 0), new(.85f, 0, 0));
        mesh.ForBothSides(.9f, x =>
        {
            mesh.ForBothSides(.22f, y => mesh.AddSphere(new(x, y, 0), radius: .29f, detail: 5));
        });
    }

    /// <summary>Adds a ball of bird seed, hanging on a string, to the mesh.</summary>
    public static void DrawSeedBall(MeshBuilder mesh)
    {
        const float Radius = .3f;
        Vector3 centre = new(0, Radius, 0);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .3f).WithGloss(.2f)).AddSphere(centre, Radius, detail: 6);
        if (mesh.Level != DetailLevel.Far) DrawSeeds();
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .02f, segments: 5, new(0, .58f, 0), new(.03f, .85f, 0), new(0, 1.05f, 0));

        void DrawSeeds()
        {
            Colour[] colours = [Palette.Honey, Palette.Cocoa, Palette.Milk, Palette.Night];
            foreach (var (i, direction) in Sdf.PointsOnSphere(46).Index())
                mesh.SetPaint(colours[i % colours.Length]).AddDot(centre + direction * Radius, direction, radius: .045f, detail: 2);
        }
    }
}
