namespace Mobbi.Cars;

/// <summary>3D model of a tree with a swing in a hollow of its crown.</summary>
static class ClimbingTree
{
    /// <summary>Position of the swing's seat, relative to the tree.</summary>
    public static readonly Vector3 SeatPosition = new(.1f, 3.55f, -1.2f);

    static readonly Colour wood = WorkshopModel.Wood;

    static readonly Vector3[] cherries =
        [new(-1.9f, 5.7f, -.9f), new(1.85f, 6, -.9f), new(-1.5f, 3.9f, -.9f), new(2.2f, 4.5f, -.8f), new(.2f, 7.1f, -1)];

    static readonly Model crown = CreateCrown();

    public static readonly Toy Toy = new()
    {
        Name = "Climbing tree",
        Model = Model.Create(static mesh =>
        {
            mesh.AddModel(crown);
            DrawTrunk(mesh);
            DrawSwing(mesh);
            DrawCherries(mesh);
        }),
        CollisionShapes = [CollisionShape.Sphere(2.4f, new(0, 5, .6f)), CollisionShape.Box(new(1, 3, 1), new(0, 1.5f, .2f))],
    };

    /// <summary>Creates the 3D model of the tree's crown, with a hollow for the swing.</summary>
    static Model CreateCrown()
    {
        Vector3[] outerLeaves = [.. Sdf.PointsOnSphere(13).Select(static direction => direction * new Vector3(1.75f, 1.5f, 1.3f))];
        var foliage = Sdf.SphereCluster(radius: 1, blendDistance: .5f, outerLeaves).UnionWith(.4f, Sdf.Ellipsoid(1.9f, 1.7f, 1.5f));
        var hollow = Sdf.Box(1.35f, 1.5f, 1.3f, cornerRadius: .9f).At(.1f, -.1f, -1.85f);
        // There are also leaves behind the seat, because a smooth hollow would look like a shell.
        Vector3[] innerLeaves =
            [.. Sdf.PointsOnSphere(16).Select(static direction => new Vector3(1.5f * direction.X, 1.5f * direction.Y, -.25f))];
        var shape = foliage.SubtractedBy(1.2f, hollow)
            .UnionWith(.15f, Sdf.SphereCluster(radius: .55f, blendDistance: .12f, innerLeaves)).At(0, 5, 0);
        var shadedArea = Sdf.Box(1.45f, 1.6f, 1.4f, cornerRadius: .95f).At(.1f, 4.9f, -1.75f);
        return ShapeMesher.Build(shape, new Colour(0x6DBB5A).WithGloss(.1f), [new(shadedArea, new Colour(0x5CAA54).WithGloss(.1f))]);
    }

    static void DrawTrunk(MeshBuilder mesh)
    {
        mesh.Paint = wood;
        mesh.AddTube(10, static t => .62f - .25f * MathF.Sin(MathF.PI * MathF.Min(t * .8f, 1)), new(0, -.1f, .2f), new(.05f, 1.4f, .15f),
            new(-.05f, 2.8f, .1f), new(0, 4, .1f));
    }

    static void DrawSwing(MeshBuilder mesh)
    {
        const float CentreX = .1f, BoardY = 3.45f, BranchY = 6.5f;
        mesh.Paint = Palette.Honey;
        mesh.AddBox(CentreX, BoardY, -1.1f, new(2.3f, .2f, 1.5f), edgeRadius: .07f);
        // Ropes of the swing, which converge towards the branch.
        mesh.Paint = WorkshopModel.Cream;
        mesh.ForBothSides(.9f, x => mesh.AddTube(radius: .05f, segments: 6,
            new(x + CentreX, BoardY + .05f, -1.6f), new(x * .95f + CentreX, BranchY, 0)));
    }

    static void DrawCherries(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        foreach (var position in cherries) mesh.AddSphere(position, radius: .24f, detail: 5);
    }
}
