namespace Mobbi.RecycleAndGo;

/// <summary>3D model of a full rubbish bag, tied at the top. Sizes are in toy units.</summary>
static class RubbishBag
{
    public const float Width = 1.75f;
    public const float Height = 1.9f;

    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawSack(mesh);
        DrawCreases(mesh);
        DrawKnot(mesh);
    });

    static void DrawSack(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(
            new(0, 0), new(.62f, .04f), new(.9f, .5f), new(.8f, 1.02f), new(.32f, 1.34f), new(.17f, 1.45f), new(0, 1.48f));
        mesh.SetPaint(Paint.Tinted.WithGloss(.55f)).AddRevolved(28, profile);
    }

    /// <summary>Adds the creases around the bag's knot to the mesh, in the current colour.</summary>
    static void DrawCreases(MeshBuilder mesh)
    {
        for (int i = 0; i < 7; i++)
        {
            var direction = Angle.Direction(i * 51.4f);
            mesh.AddTube(radius: .06f, segments: 6, PointAt(radius: .8f, height: 1), PointAt(radius: .5f, height: 1.26f),
                PointAt(radius: .16f, height: 1.46f));

            Vector3 PointAt(float radius, float height) => new(direction.X * radius, height, direction.Y * radius);
        }
    }

    /// <summary>Adds the knot of the bag to the mesh: two loose ends in the current colour, and a string.</summary>
    static void DrawKnot(MeshBuilder mesh)
    {
        mesh.ForBothSides(.26f, x => mesh.AddSphere(new(x, 1.66f, 0), new Vector3(.27f, .2f, .13f), detail: 5));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, 1.4f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.29f, 0), new(.29f, .14f), new(0, .14f));
    }
}
