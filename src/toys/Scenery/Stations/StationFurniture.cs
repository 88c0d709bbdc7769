namespace Toybox.Toys.Scenery;

/// <summary>3D models of platforms, benches and lamp posts.</summary>
public static class StationFurniture
{
    /// <summary>Adds a raised station platform with light edges to the mesh.</summary>
    public static void AddPlatform(this MeshBuilder mesh, float width, float depth, Colour stone)
    {
        mesh.Paint = stone.WithGloss(.35f);
        mesh.AddStandingBox(new(width, Grid.LayerHeight, depth), edgeRadius: .1f);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        foreach (float side in Drawing.BothSides)
            mesh.AddBox(0, Grid.LayerHeight - .06f, side * (depth / 2 - .22f), size: new(width - .1f, .18f, .3f), edgeRadius: .06f);
    }

    public static void AddBench(this MeshBuilder mesh, Colour wood, Colour legs)
    {
        const float Width = 3.2f;
        mesh.Paint = wood.WithGloss(.5f);
        float[] seatBoardPositions = [-.26f, .14f];
        foreach (float z in seatBoardPositions) mesh.AddBox(0, .72f, z, size: new(Width, .16f, .34f), edgeRadius: .07f);
        float[] backBoardHeights = [1.12f, 1.5f];
        foreach (float y in backBoardHeights)
            using (mesh.PushTransform(new Vector3(0, y, .42f), pitch: 10)) mesh.AddBox(new(Width, .26f, .13f), edgeRadius: .06f);
        mesh.Paint = legs;
        mesh.ForBothSides(1.25f, x =>
        {
            Vector3 rearCorner = new(x, .64f, .3f);
            mesh.AddTube(radius: .08f, segments: 7, new(x, 0, -.32f), new(x, .62f, -.3f), rearCorner, new(x, 1.6f, .5f));
            mesh.AddTube(radius: .08f, segments: 7, new(x, 0, .42f), rearCorner);
        });
    }

    /// <summary>Adds a lamp post with a lantern to the mesh. Its light is 3.4 units above the ground.</summary>
    public static void AddLampPost(this MeshBuilder mesh, Colour metal)
    {
        mesh.Paint = metal;
        const float PostHeight = 3;
        Vector2[] post = [new(0, 0), new(.3f, 0), new(.2f, .35f), new(.09f, .5f), new(.08f, PostHeight), new(0, PostHeight)];
        mesh.AddRevolved(segments: 14, edgeRadius: .06f, post);
        using (mesh.PushTransform(new Vector3(0, PostHeight - .05f, 0), scale: 1.35f)) mesh.AddLantern(metal);
    }
}
