namespace Mobbi.SchoolDays;

/// <summary>3D models for the school bus sub-scene.</summary>
static class BusToys
{
    /// <summary>3D model of a bus stop: a post with a round sign.</summary>
    public static readonly Toy BusStop = new()
    {
        Name = "Bus stop",
        CollisionShapes = [CollisionShape.Box(new(1.6f, 5, .6f), new(0, 2.5f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawPost(mesh);
            using (mesh.PushTransform(0, 4.3f, -.1f))
            {
                DrawSign(mesh);
                DrawBusSymbol(mesh);
            }
        }),
    };

    /// <summary>Creates the 3D model of a zebra crossing.</summary>
    /// <param name="depth">Length of the crossing, which is the width of the road, in toy units.</param>
    public static Toy CreateZebraCrossing(float depth) => new()
    {
        Name = "Zebra crossing",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            const float StripeDepth = .62f;
            Vector3 stripeSize = new(3.4f, .05f, StripeDepth);
            int count = (int)(depth / StripeDepth / 2);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f));
            for (int i = 0; i < count; i++)
            {
                float z = (i + .5f) * depth / count - depth / 2;
                mesh.AddBox(0, .02f, z, stripeSize, edgeRadius: .02f, steps: 1);
            }
        }),
    };

    static void DrawPost(MeshBuilder mesh)
    {
        Vector2[] footProfile = [new(0, 0), new(.55f, 0), new(.5f, .22f), new(0, .26f)];
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.4f)).AddRevolved(segments: 20, edgeRadius: .08f, footProfile);
        mesh.AddTube(radius: .12f, segments: 12, new(0, .2f, 0), new(0, 4.2f, 0));
    }

    static void DrawSign(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: 1.02f, thickness: .16f);
        using (mesh.PushTransform(0, 0, -.1f)) mesh.SetPaint(Palette.Leaf.WithGloss(.4f)).AddUprightDisc(radius: .86f, thickness: .12f);
    }

    static void DrawBusSymbol(MeshBuilder mesh)
    {
        Vector3 bodySize = new(1.02f, .58f, .14f);
        mesh.SetPaint(Palette.Honey).AddBox(0, .04f, -.26f, bodySize, edgeRadius: .12f);
        mesh.SetPaint(Palette.Night);
        Vector3 windowSize = new(.22f, .2f, .06f);
        foreach (float x in stackalloc[] { -.28f, .04f, .34f }) mesh.AddBox(x, .14f, -.33f, windowSize, edgeRadius: .04f);
        Vector3 wheelRadii = new(.12f, .12f, .08f);
        mesh.ForBothSides(.28f, x => mesh.AddSphere(new(x, -.26f, -.28f), wheelRadii));
    }
}
