namespace Mobbi.SummerAdventure;

/// <summary>3D model of a signpost with a paw print on an arrow-shaped board.</summary>
static class SignPost
{
    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawPost(mesh);
        using (mesh.PushTransform(new Vector3(.15f, 2.85f, -.3f), roll: 5))
        {
            DrawArrowBoard(mesh);
            DrawPawPrint(mesh);
        }
        mesh.SetPaint(ForestToys.Moss.WithGloss(.2f)).AddSphere(new(0, .05f, -.1f), new Vector3(.6f, .25f, .45f), detail: 5);
        DrawToadstool(mesh);
    });

    static void DrawPost(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x8A5A3C).WithGloss(.3f));
        mesh.AddTube(radius: .22f, segments: 12, new(0, -.1f, 0), new(.05f, 1.8f, 0), new(-.02f, 3.9f, 0));
        mesh.AddSphere(new(-.02f, 3.95f, 0), new Vector3(.27f, .2f, .27f), detail: 4);
    }

    static void DrawArrowBoard(MeshBuilder mesh)
    {
        const float HalfHeight = .72f;
        const float TailX = -1.55f;
        const float HeadX = 1.1f;
        var arrow = mesh.RoundedOutline(.14f, new(TailX, -HalfHeight), new(HeadX, -HalfHeight), new(2.1f, 0), new(HeadX, HalfHeight),
            new(TailX, HalfHeight), new(-1.3f, 0));
        mesh.SetPaint(new Colour(0xFFC640).WithGloss(.4f)).AddExtruded(arrow, thickness: .3f, edgeRadius: .1f);
    }

    static void DrawPawPrint(MeshBuilder mesh)
    {
        (float X, float Y)[] toes = [(-.36f, .17f), (-.13f, .37f), (.19f, .38f), (.44f, .19f)];
        mesh.SetPaint(new Colour(0x9A5526));
        mesh.AddSphere(new(.05f, -.14f, -.17f), new Vector3(.34f, .27f, .05f), detail: 5);
        foreach (var (x, y) in toes) mesh.AddSphere(new(x, y, -.17f), new Vector3(.12f, .15f, .05f), detail: 4);
    }

    static void DrawToadstool(MeshBuilder mesh)
    {
        const float X = .55f;
        const float Z = -.25f;
        mesh.SetPaint(Palette.Milk).AddRevolved(new(X, 0, Z), segments: 14, edgeRadius: .04f, new(.09f, 0), new(.07f, .34f), new(0, .36f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(new(X, .38f, Z), new Vector3(.24f, .17f, .24f), detail: 5);
    }
}
