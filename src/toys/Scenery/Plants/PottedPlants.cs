namespace Toybox.Toys.Scenery;

/// <summary>3D models of plants in pots and tubs.</summary>
public static class PottedPlants
{
    public static void AddPottedPlant(this MeshBuilder mesh, Colour pot)
    {
        const int LeafCount = 7;
        DrawPot(mesh.SetPaint(pot));
        mesh.Paint = Palette.Leaf;
        for (int i = 0; i < LeafCount; i++) DrawLeaf(mesh, i);
    }

    static void DrawPot(MeshBuilder mesh)
    {
        const float Height = .78f, SoilY = .68f;
        Vector2[] outside = [new(0, 0), new(.34f, 0), new(.46f, .6f), new(.52f, .62f), new(.52f, Height)];
        Vector2[] inside = [new(.4f, Height), new(.38f, SoilY), new(0, SoilY)];
        mesh.AddRevolved(segments: 20, edgeRadius: .06f, [.. outside, .. inside]);
    }

    // Draws a leaf of a potted plant. Each leaf points in another direction than the previous leaf, and hangs out farther.
    static void DrawLeaf(MeshBuilder mesh, int index)
    {
        const float AngleBetweenLeaves = 136.8f;
        float distance = .15f + .07f * index;
        using (mesh.PushTransform(new Vector3(0, .7f, 0), yaw: index * AngleBetweenLeaves))
        using (mesh.PushTransform(new Vector3(distance, .55f, 0), roll: -distance * 70))
            mesh.AddSphere(default, radii: new(.13f, .5f, .07f), detail: 5);
    }

    /// <summary>Adds a round tub full of flowers to the mesh.</summary>
    public static void AddFlowerTub(this MeshBuilder mesh, Colour wood, params ReadOnlySpan<Colour> petals)
    {
        DrawTub(mesh.SetPaint(wood));
        DrawSoil(mesh);
        DrawFlowers(mesh, petals);
    }

    static void DrawTub(MeshBuilder mesh) =>
        mesh.AddRevolved(segments: 22, edgeRadius: .08f, new(0, 0), new(.72f, 0), new(.9f, .75f), new(.76f, .75f), new(.74f, .55f));

    static void DrawSoil(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.1f);
        mesh.AddRevolved(new(0, .62f, 0), segments: 18, Outline.SmoothOpen(new(.8f, 0), new(0, .06f)));
    }

    // Draws a flower in the middle of the tub and a ring of flowers around it.
    static void DrawFlowers(MeshBuilder mesh, ReadOnlySpan<Colour> petals)
    {
        const float RingRadius = .48f;
        var ring = Angle.Directions(5, startAngle: 72).Select(direction => direction * RingRadius);
        Vector2[] positions = [Vector2.Zero, .. ring];
        for (int i = 0; i < positions.Length; i++)
        {
            float yaw = (i - 2.5f) * 14;
            float height = .6f + i % 3 * .2f;
            using (mesh.PushTransform(new Vector3(positions[i].X, .5f, positions[i].Y), yaw, scale: .8f))
                mesh.AddFlower(petals[i % petals.Length], Palette.Honey, height);
        }
    }
}
