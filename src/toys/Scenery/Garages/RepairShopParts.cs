namespace Toybox.Toys.Scenery;

/// <summary>3D models of the decorations of a car repair shop: two stacks of tyres in front, and a spanner above the door.</summary>
static class RepairShopParts
{
    public static void DrawTyreStacks(MeshBuilder mesh)
    {
        mesh.DrawAt(new(-2.45f, 0, -2.95f), DrawTyreStack);
        mesh.DrawAt(new(2.45f, 0, -2.95f), DrawTyreStack);
    }

    static void DrawTyreStack(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.WithGloss(.4f);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, .2f + i * .3f, 0), yaw: i * 40)) DrawTyre(mesh);
    }

    static void DrawTyre(MeshBuilder mesh)
    {
        const float HoleRadius = .2f, Radius = .42f, Side = .14f;
        mesh.AddRevolved(segments: 20, edgeRadius: .1f,
            new(HoleRadius, -Side), new(Radius, -Side), new(Radius, Side), new(HoleRadius, Side), new(HoleRadius, -Side));
    }

    public static void DrawSpanner(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: 62);
        var spanner = mesh.RoundedOutline(radius: .06f, new(-.11f, -.8f), new(.11f, -.8f), new(.11f, .5f), new(.32f, .68f), new(.3f, 1),
            new(.12f, .88f), new(.12f, .72f), new(-.12f, .72f), new(-.12f, .88f), new(-.3f, 1), new(-.32f, .68f), new(-.11f, .5f));
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(spanner, thickness: .16f, edgeRadius: .06f);
    }
}
