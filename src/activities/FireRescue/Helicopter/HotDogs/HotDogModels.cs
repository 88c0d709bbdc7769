namespace Mobbi.FireRescue;

/// <summary>3D models of the hot-dog stand and its sauce bottles.</summary>
static class HotDogModels
{
    public const float CounterHeight = 2.35f;

    /// <summary>X position of the grill on the hot-dog stand's counter.</summary>
    public const float GrillX = 1.55f;

    static readonly Colour red = new(0xE8503A);

    public static readonly Model Stand = Model.Create(static mesh =>
    {
        DrawStripedFront(mesh);
        DrawCounter(mesh);
        DrawGrill(mesh);
        DrawWheel(mesh, -1.9f);
        DrawWheel(mesh, 1.9f);
    });

    /// <summary>Creates the 3D model of a sauce bottle, such as ketchup or mustard.</summary>
    public static Model CreateJug(Colour colour) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.9f);
        mesh.AddRevolved(segments: 14, edgeRadius: .08f, new(0, 0), new(.24f, 0), new(.24f, .62f), new(.1f, .8f),
            new(.04f, 1.05f), new(0, 1.05f));
    });

    static void DrawStripedFront(MeshBuilder mesh)
    {
        const int StripeCount = 7;
        const float StripeWidth = .72f;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? red : Palette.Milk).WithGloss(.5f);
            using (mesh.PushTransform((i - StripeCount / 2) * StripeWidth, .35f, 0))
                mesh.AddStandingBox(new(StripeWidth + .02f, 1.85f, 1.9f), edgeRadius: .06f);
        }
    }

    static void DrawCounter(MeshBuilder mesh)
    {
        const float Thickness = .22f;
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .2f).WithGloss(.5f);
        using (mesh.PushTransform(0, CounterHeight - Thickness, -.1f)) mesh.AddStandingBox(new(5.5f, Thickness, 2.4f), edgeRadius: .09f);
    }

    static void DrawGrill(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.WithGloss(.6f);
        using (mesh.PushTransform(GrillX, CounterHeight, 0)) mesh.AddStandingBox(new(1.7f, .24f, 1.5f), edgeRadius: .1f);
        DrawGrillBars(mesh);
    }

    static void DrawGrillBars(MeshBuilder mesh)
    {
        const int BarCount = 5;
        const float BarSpacing = .3f;
        const float FirstBarX = .95f;
        const float BarHeight = CounterHeight + .27f;
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .35f).WithGloss(1);
        for (int i = 0; i < BarCount; i++)
        {
            float x = FirstBarX + i * BarSpacing;
            mesh.AddTube(radius: .06f, segments: 6, new(x, BarHeight, -.65f), new(x, BarHeight, .65f));
        }
    }

    static void DrawWheel(MeshBuilder mesh, float x)
    {
        using var position = mesh.PushTransform(x, .48f, -1);
        using var upright = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = Palette.Night.WithGloss(.4f);
        mesh.AddRevolved(segments: 20, edgeRadius: .08f, new(0, -.12f), new(.5f, -.12f), new(.5f, .12f), new(0, .12f));
        mesh.Paint = Palette.Honey.WithGloss(.8f);
        mesh.AddRevolved(segments: 16, edgeRadius: .05f, new(0, -.18f), new(.26f, -.18f), new(.26f, .18f), new(0, .18f));
    }
}
