namespace Mobbi.Cars;

/// <summary>
/// 3D model of the play mat below the car maze, with a woven edge and a fringe. The textured top of the mat is a separate mesh.
/// </summary>
static class PlayMat
{
    /// <summary>Size of the play mat, in world units.</summary>
    public static readonly Vector2 Size = new(23.6f, 17);

    /// <summary>3D model of the play mat's edge and fringe.</summary>
    public static Toy Edge { get; } = new()
    {
        Name = "Play mat",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(static mesh =>
        {
            var half = Size / 2;
            // The centre is left out, because it is hidden under the textured surface.
            mesh.SetPaint(new Colour(0x2F8B9A))
                .AddExtruded(CreateOutline(mesh, half), thickness: .36f, edgeRadius: .1f, CreateOutline(mesh, half - Vector2.One));
            mesh.ForBothSides(half.X + .3f, x => mesh.DrawAt(new(x, 0, -.02f), DrawFringe));
        }),
    };

    /// <summary>Creates a toy that stands on the play mat.</summary>
    public static Toy CreateToy(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };

    /// <summary>Builds the mesh for the textured top of the play mat: a rounded rectangle.</summary>
    public static void BuildSurface(DynamicMesh surface)
    {
        const float CornerRadius = .5f;
        var half = Size / 2;
        var innerHalf = half - new Vector2(CornerRadius);
        foreach (var direction in Angle.Directions(48, startAngle: 3))
        {
            var corner = new Vector2(MathF.Sign(direction.X), MathF.Sign(direction.Y)) * innerHalf;
            var point = corner + direction * CornerRadius;
            surface.Vertices.Add(new(point, 0));
            surface.TextureCoordinates.Add((point + half) / Size);
            surface.Normals.Add(-Vector3.UnitZ);
            if (surface.Vertices.Count > 2) surface.Triangles.AddRange([0, surface.Vertices.Count - 1, surface.Vertices.Count - 2]);
        }
        surface.ApplyChanges();
    }

    static Outline CreateOutline(MeshBuilder mesh, Vector2 corner) =>
        mesh.CreateRoundedRectangle(.55f, -corner.X, -corner.Y, corner.X, corner.Y);

    static void DrawFringe(MeshBuilder mesh)
    {
        const int TasselCount = 38;
        const float Spacing = .44f;
        mesh.Paint = new Colour(0xFFF4DC);
        for (int i = 0; i < TasselCount; i++)
            mesh.AddBox(0, (i - (TasselCount - 1) / 2f) * Spacing, 0, new(.75f, .2f, .16f), edgeRadius: .07f, steps: 1);
    }
}
