namespace Mobbi.FoodFun;

/// <summary>3D models of the cake selection wheel.</summary>
static class CakeWheelModels
{
    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        DrawRim(mesh);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f))
            .AddExtruded(Outline.Circle(default, radius: 1.95f, segments: 48), thickness: .12f, edgeRadius: .04f);
        DrawHub(mesh);
        foreach (var direction in Angle.Directions(5, startAngle: 90)) DrawCakePlace(mesh, direction);
    });

    static void DrawRim(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, .1f);
        mesh.SetPaint(BakingModels.Coral)
            .AddExtruded(FoodModels.CreateScallopedCircle(mesh, radius: 2.1f, 20, depth: .06f), thickness: .14f, edgeRadius: .06f);
    }

    static void DrawHub(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, -.08f);
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, radius: .38f), thickness: .12f, edgeRadius: .05f);
    }

    static void DrawCakePlace(MeshBuilder mesh, Vector2 direction)
    {
        using var _ = mesh.PushTransform(new Vector3(direction * 1.22f, -.07f), scale: 1.38f);
        mesh.AddDoily(Palette.Sky.Mix(Palette.Milk, .45f));
    }

    public static readonly Model Stand = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, 0, 0, new(6.4f, .4f, 2), edgeRadius: .19f, steps: 3);
        mesh.ForBothSides(2.5f, x => mesh.AddTube(radius: .28f, segments: 10, new(x, .2f, -.3f), new(0, 4.7f, .5f)));
    });
}
