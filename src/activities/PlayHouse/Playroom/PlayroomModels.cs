namespace Mobbi.PlayHouse;

/// <summary>3D models of the playroom furniture.</summary>
static class PlayroomModels
{
    /// <summary>Positions along the path of a sliding kid, from top to bottom, in room coordinates.</summary>
    public static readonly Vector3[] SlidePath =
    [
        new(3.3f, 1.55f, -.15f), new(2.7f, 1.42f, -.4f), new(2.15f, .95f, -.7f), new(1.6f, .45f, -1), new(1.1f, .2f, -1.28f),
        new(.6f, .17f, -1.52f),
    ];

    /// <summary>Positions of the tops of the slide steps, from bottom to top.</summary>
    public static readonly Vector3[] Steps = [new(3.85f, .45f, -1.5f), new(3.9f, 1, -.8f)];

    public static readonly Model Slide = Model.Create(static mesh =>
    {
        var path = Splines.CreateCatmullRomCurve(SlidePath, 5);
        var sideways = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, path[^1] - path[0]));
        mesh.Paint = Palette.Ocean.Mix(Palette.Sky, .45f);
        for (int i = 1; i < path.Length; i++) DrawChuteSegment(mesh, path[i - 1], path[i]);
        mesh.ForBothSides(.5f, side =>
        {
            var offset = sideways * side;
            mesh.SetPaint(Palette.Ocean)
                .AddTube(radius: .12f, segments: 12, [.. path.Select(point => point + offset + Vector3.UnitY * .02f)]);
            DrawTopPost(mesh, SlidePath[0] + offset * 1.1f);
            DrawSupport(mesh, SlidePath[2] + offset);
        });
        DrawPlatform(mesh, SlidePath[0].Add(x: .15f));
    });

    /// <summary>3D models of the round stools that serve as slide steps, from bottom to top.</summary>
    public static readonly Model[] Stools = [CreateStool(Steps[0].Y, Palette.Lime), CreateStool(Steps[1].Y, Palette.Lagoon)];

    public static readonly Model Tallboy = HouseModels.CreateChest(drawerY: 1.15f, Palette.Leaf);

    /// <summary>3D model of a balloon with a string. The origin is at the centre of the balloon.</summary>
    public static readonly Model Balloon = Model.Create(static mesh =>
    {
        var skin = mesh.CreateSmoothProfile(
            new(0, -.52f), new(.2f, -.38f), new(.39f, -.05f), new(.37f, .22f), new(.2f, .41f), new(0, .46f));
        Vector3[] knots = [new(0, -.58f, 0), new(.05f, -.78f, 0), new(-.04f, -1, 0), new(.02f, -1.2f, 0)];
        mesh.AddRevolved(28, skin);
        mesh.AddRevolved(segments: 12, edgeRadius: .015f, new(0, -.6f), new(.07f, -.6f), new(.02f, -.5f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 5, Splines.CreateCatmullRomCurve(knots, 3));
    });

    static void DrawChuteSegment(MeshBuilder mesh, Vector3 start, Vector3 end)
    {
        var rotation = Matrix4x4.CreateFromQuaternion(Angle.LookRotation(end - start));
        var translation = Matrix4x4.CreateTranslation((end + start) / 2);
        float length = Vector3.Distance(end, start) + .06f;
        using var _ = mesh.PushTransform(rotation * translation);
        mesh.AddBox(0, -.06f, 0, new(.95f, .1f, length), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Adds a post with a ball on top to the mesh, beside the upper end of the slide.</summary>
    static void DrawTopPost(MeshBuilder mesh, Vector3 position)
    {
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .09f, segments: 10, position with { Y = 0 }, position.Add(y: .7f));
        mesh.SetPaint(Palette.Honey).AddSphere(position.Add(y: .8f), radius: .15f, detail: 5);
    }

    static void DrawSupport(MeshBuilder mesh, Vector3 top) =>
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .07f, segments: 10, top with { Y = 0 }, top);

    /// <summary>Adds the round platform at the upper end of the slide and its supporting column to the mesh.</summary>
    static void DrawPlatform(MeshBuilder mesh, Vector3 centre)
    {
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(centre.Add(y: -.17f), segments: 28, edgeRadius: .06f, new(0, 0), new(.72f, 0), new(.72f, .16f), new(0, .16f));
        mesh.SetPaint(Palette.Plum)
            .AddRevolved(centre with { Y = 0 }, segments: 24, edgeRadius: .05f, new(0, 0), new(.55f, 0), new(.42f, 1.4f), new(0, 1.4f));
    }

    static Model CreateStool(float height, Colour colour) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour).AddRevolved(segments: 28, edgeRadius: .08f, new(0, 0), new(.48f, 0), new(.48f, height), new(0, height));
        using (mesh.PushTransform(-.15f, height - .22f, -.455f, yaw: 18))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .15f), thickness: .06f, edgeRadius: .02f);
    });
}
