namespace Mobbi.AirplaneAdventures;

/// <summary>3D model of the world trip's plane. The nose points along the negative x axis.</summary>
static class TouringPlane
{
    static readonly Paint trim = Palette.Poppy.WithGloss(1);

    static readonly PaintRegion nose = new(Sdf.HalfSpace(Vector3.UnitX, height: -4.9f), trim);

    static readonly PaintRegion stripe = new(Sdf.Box(12, .2f, 4, cornerRadius: .01f).At(0, 2.1f, 0), trim);

    static readonly Model hull =
        ShapeMesher.Build(PlaneParts.CreateFuselage(new(6.2f, 3, 0)), Palette.Honey.WithGloss(1), [nose, stripe], cellSize: .16f);

    public static readonly Toy Toy = new()
    {
        Name = "Touring plane",
        Model = Model.Create(static mesh =>
        {
            mesh.AddModel(hull);
            mesh.SetPaint(Palette.Poppy).AddWings(2.3f, 1.3f, halfSpan: 4.2f, chord: 2.6f, sweep: .2f);
            mesh.DrawAt(new(5.9f, 3, 0), AddTail);
            AddStuds(mesh);
            mesh.AddCushions(Palette.Lagoon);
            mesh.AddUndercarriage(Palette.Poppy);
        }),
        Controller = WorldTripAnimators.Plane,
        // Thin, so that touches reach the characters in front of the plane.
        CollisionShapes = [CollisionShape.Box(new(12, 2.1f, .3f), new(0, 1.5f, 0))],
    };

    /// <summary>Adds the plane's tail to the mesh: the horizontal stabilisers, and a fin with a globe on both sides.</summary>
    static void AddTail(MeshBuilder mesh)
    {
        mesh.AddWings(0, 0, halfSpan: 2, chord: 1.3f, sweep: .3f);
        mesh.AddFin(0, 0);
        mesh.SetPaint(Palette.Sky).ForBothSides(.18f, z => mesh.AddDot(new(.4f, 1.5f, z), new(0, 0, z), radius: .45f));
        mesh.SetPaint(Palette.Leaf).ForBothSides(.3f, z => mesh.AddDot(new(.3f, 1.58f, z), new(0, 0, z), radius: .2f));
    }

    /// <summary>Adds pegs to a wing and the tail, for characters to stand on, and to the nose, for luggage.</summary>
    static void AddStuds(MeshBuilder mesh)
    {
        Vector3[] positions = [new(2.5f, 1.4f, -3), new(3.9f, 3.4f, 0), new(-5.1f, 3.3f, 0)];
        mesh.Paint = Palette.Milk;
        foreach (var position in positions) mesh.DrawAt(position, static mesh => mesh.AddCylinder(radius: .55f, height: .22f));
    }
}
