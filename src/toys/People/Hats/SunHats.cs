using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of sun hats.</summary>
public static class SunHats
{
    public static Hat Straw => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brimAndCrown =
            [new(.9f, -.05f), new(1.62f, -.12f), new(1.62f, -.02f), new(1.03f, .06f), new(.92f, .46f), new(.70f, .62f), new(0, .66f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, brimAndCrown);
        DrawRibbon(mesh, Palette.Poppy, edgeRadius: .04f, new(1.04f, .05f), new(1.055f, .08f), new(1.02f, .24f), new(.97f, .25f));
    });

    /// <summary>Straw hat with a wide brim and a flower.</summary>
    public static Hat Sun => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brimAndCrown =
        [
            new(.9f, -.02f), new(1.30f, -.08f), new(1.60f, -.26f), new(1.62f, -.18f), new(1.30f, .02f),
            new(1.02f, .08f), new(.88f, .44f), new(.62f, .56f), new(0, .58f),
        ];
        mesh.AddRevolved(segments: 30, edgeRadius: .05f, brimAndCrown);
        DrawRibbon(mesh, Palette.Blossom.WithGloss(.3f), edgeRadius: .04f,
            new(1.02f, .06f), new(1.05f, .08f), new(1.0f, .22f), new(.95f, .22f));
        using var _ = mesh.PushTransform(new Vector3(.62f, .18f, .86f), yaw: 36, pitch: -10);
        DrawFlower(mesh);
    });

    /// <summary>Bucket hat with a sloping brim.</summary>
    public static Hat Bucket => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brimAndCrown =
            [new(.92f, -.02f), new(1.34f, -.24f), new(1.37f, -.17f), new(1.02f, .10f), new(.90f, .42f), new(.74f, .50f), new(0, .52f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, brimAndCrown);
        DrawRibbon(mesh, Palette.Milk.WithGloss(.3f), edgeRadius: .02f,
            new(1.01f, .08f), new(1.04f, .09f), new(.985f, .19f), new(.95f, .18f));
    });

    /// <summary>Pith helmet: a domed sun hat with a sloping brim.</summary>
    public static Hat Explorer => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brim = [new(.92f, -.02f), new(1.38f, -.20f), new(1.40f, -.12f), new(1.06f, .06f)];
        using (mesh.PushScale(z: 1.08f))
            mesh.AddRevolved(segments: 30, edgeRadius: .06f, brim);
        DrawDome(mesh, height: .74f);
        mesh.AddSphere(new(0, .74f, 0), radius: .10f, detail: 3);
        DrawRibbon(mesh, Palette.Cocoa.WithGloss(.3f), edgeRadius: .02f,
            new(1.02f, .02f), new(1.075f, .02f), new(1.065f, .15f), new(1.0f, .15f));
    });

    static void DrawFlower(MeshBuilder mesh)
    {
        const int PetalCount = 6;
        const float PetalDistance = .14f;
        mesh.Paint = Palette.Milk.WithGloss(.3f);
        foreach (var direction in Angle.Directions(PetalCount))
            mesh.AddSphere(new(direction * PetalDistance, 0), radii: new(.10f, .10f, .05f), detail: 3);
        mesh.Paint = Palette.Honey.WithGloss(.3f);
        mesh.AddSphere(new(0, 0, .04f), radius: .09f, detail: 3);
    }
}
