namespace Toybox.Toys.Scenery;

/// <summary>Models of platforms, benches and lamp posts.</summary>
public static class StationFurniture
{
    /// <summary>Adds a raised station platform with light edges to the mesh.</summary>
    public static void AddPlatform(this MeshBuilder mesh, float width, float depth, Colour stone)
    {
        mesh.Paint = stone.WithGloss(.35f);
        mesh.AddStandingBox(new(width, Grid.LayerHeight, depth), edgeRadius: .1f);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddBox(0, Grid.LayerHeight - .06f, side * (depth / 2 - .22f), new(width - .1f, .18f, .3f), edgeRadius: .06f);
    }

    public static void AddBench(this MeshBuilder mesh, Colour wood, Colour legs)
    {
        mesh.Paint = wood.WithGloss(.5f);
        foreach (float z in stackalloc[] { -.26f, .14f }) mesh.AddBox(0, .72f, z, new(3.2f, .16f, .34f), edgeRadius: .07f);
        foreach (float y in stackalloc[] { 1.12f, 1.5f })
            using (mesh.PushTransform(new Vector3(0, y, .42f), pitch: 10)) mesh.AddBox(new(3.2f, .26f, .13f), edgeRadius: .06f);
        mesh.Paint = legs;
        mesh.ForBothSides(1.25f, x =>
        {
            mesh.AddTube(radius: .08f, segments: 7, new(x, 0, -.32f), new(x, .62f, -.3f), new(x, .64f, .3f), new(x, 1.6f, .5f));
            mesh.AddTube(radius: .08f, segments: 7, new(x, 0, .42f), new(x, .64f, .3f));
        });
    }

    /// <summary>Adds a post with a lantern to the mesh. Its light is 3.4 units above the ground.</summary>
    public static void AddLampPost(this MeshBuilder mesh, Colour metal)
    {
        mesh.Paint = metal;
        mesh.AddRevolved(segments: 14, edgeRadius: .06f, new(0, 0), new(.3f, 0), new(.2f, .35f), new(.09f, .5f), new(.08f, 3), new(0, 3));
        using (mesh.PushTransform(new Vector3(0, 2.95f, 0), scale: 1.35f)) mesh.AddLantern(metal);
    }
}
