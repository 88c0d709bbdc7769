namespace Toybox.Toys.Scenery;

/// <summary>Models of sandpits and sandcastles.</summary>
public static class Sandpits
{
    /// <summary>Adds a sandpit with a frame of round beams to the mesh.</summary>
    public static void AddSandpit(this MeshBuilder mesh, float width, float depth, Colour frame)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .15f).WithGloss(.1f);
        mesh.AddStandingBox(new(width, .2f, depth), edgeRadius: .1f);
        mesh.Paint = frame;
        foreach (float side in Drawing.BothSides)
        {
            mesh.AddStandingBox(0, 0, side * depth / 2, size: new(width + .4f, .42f, .42f), edgeRadius: .18f, steps: 3);
            mesh.AddStandingBox(side * width / 2, 0, 0, size: new(.42f, .42f, depth), edgeRadius: .18f, steps: 3);
        }
    }

    public static void AddSandCastle(this MeshBuilder mesh, Colour sand, Colour flag)
    {
        var grain = sand.WithGloss(.12f);
        foreach (var (x, z, height) in new[] { (-2f, 0f, 2), (2f, 0f, 2), (0f, .9f, 3) })
        {
            using var _ = mesh.PushTransform(x, 0, z);
            AddTower(mesh, height, grain);
            AddTowerFlag(mesh, height, flag);
        }
        mesh.Paint = grain;
        using (mesh.PushTransform(0, 0, -.35f)) mesh.AddArch(width: 5, height: 2, hasPegs: false);
        float[] battlementPositions = [-1.3f, -.45f, .45f, 1.3f];
        foreach (float x in battlementPositions)
            mesh.AddStandingBox(x, 1.95f, -.35f, size: new(.5f, .38f, .5f), edgeRadius: .1f);
    }

    // Adds a round tower with battlements. The height is the number of stacked buckets of sand.
    static void AddTower(MeshBuilder mesh, int height, Paint sand)
    {
        mesh.Paint = sand;
        for (int i = 0; i < height; i++)
            mesh.AddRevolved(new(0, i, 0), segments: 22, edgeRadius: .1f, new(.98f, 0), new(.9f, .98f), new(0, .98f));
        mesh.AddRevolved(new(0, height, 0), segments: 22, edgeRadius: .1f, new(1, 0), new(1, .3f), new(0, .3f));
        for (int i = 0; i < 6; i++)
        {
            using var _ = mesh.PushTransform(Vector3.Zero, yaw: i * 60);
            mesh.AddStandingBox(0, height + .25f, -.78f, size: new(.4f, .35f, .3f), edgeRadius: .08f);
        }
    }

    static void AddTowerFlag(MeshBuilder mesh, int height, Colour colour)
    {
        var flag = mesh.RoundedOutline(radius: .05f, new(0, height + 1), new(0, height + 1.5f), new(.75f, height + 1.25f));
        mesh.Paint = Palette.Milk;
        mesh.AddPole(radius: .045f, bottom: height, top: height + 1.5f, segments: 6);
        mesh.Paint = colour;
        mesh.AddExtruded(flag, thickness: .09f, edgeRadius: .035f);
    }
}
