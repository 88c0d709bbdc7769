namespace Toybox.Toys.Scenery;

/// <summary>Models of plants in pots and tubs.</summary>
public static class PottedPlants
{
    public static void AddPottedPlant(this MeshBuilder mesh, Colour pot)
    {
        mesh.Paint = pot;
        const int LeafCount = 7;
        const float PotHeight = .78f, SoilY = .68f;
        Vector2[] outside = [new(0, 0), new(.34f, 0), new(.46f, .6f), new(.52f, .62f), new(.52f, PotHeight)];
        Vector2[] inside = [new(.4f, PotHeight), new(.38f, SoilY), new(0, SoilY)];
        mesh.AddRevolved(segments: 20, edgeRadius: .06f, [.. outside, .. inside]);
        mesh.Paint = Palette.Leaf;
        for (int i = 0; i < LeafCount; i++) DrawLeaf(mesh, i);
    }

    // Draws a leaf of a potted plant. Each leaf points in another direction than the previous leaf, and hangs out farther.
    static void DrawLeaf(MeshBuilder mesh, int index)
    {
        const float AngleBetweenLeaves = 136.8f;
        float distance = .15f + .07f * index;
        using var direction = mesh.PushTransform(new Vector3(0, .7f, 0), yaw: index * AngleBetweenLeaves);
        using var lean = mesh.PushTransform(new Vector3(distance, .55f, 0), roll: -distance * 70);
        mesh.AddSphere(default, radii: new(.13f, .5f, .07f), detail: 5);
    }

    /// <summary>Adds a round tub full of flowers to the mesh.</summary>
    public static void AddFlowerTub(this MeshBuilder mesh, Colour wood, params ReadOnlySpan<Colour> petals)
    {
        mesh.Paint = wood;
        mesh.AddRevolved(segments: 22, edgeRadius: .08f, new(0, 0), new(.72f, 0), new(.9f, .75f), new(.76f, .75f), new(.74f, .55f));
        mesh.Paint = Palette.Cocoa.WithGloss(.1f);
        mesh.AddRevolved(new(0, .62f, 0), segments: 18, Outline.SmoothOpen(new(.8f, 0), new(0, .06f)));
        for (int i = 0; i < 6; i++)
        {
            var direction = i == 0 ? Vector2.Zero : Angle.Direction(i * 72) * .48f;
            using (mesh.PushTransform(new Vector3(direction.X, .5f, direction.Y), yaw: (i - 2.5f) * 14, scale: .8f))
                mesh.AddFlower(petals[i % petals.Length], Palette.Honey, .6f + i % 3 * .2f);
        }
    }
}
