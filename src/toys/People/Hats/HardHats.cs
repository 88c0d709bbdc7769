using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of helmets that leave the face uncovered.</summary>
public static class HardHats
{
    public static Hat Helmet => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brim = [new(.9f, -.06f), new(1.20f, -.06f), new(1.20f, .02f), new(1.06f, .06f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .06f, brim);
        DrawDome(mesh, height: .68f);
        Vector3[] ridge = [new(0, .10f, 1.0f), new(0, .50f, .80f), new(0, .72f, 0), new(0, .50f, -.80f), new(0, .10f, -1.0f)];
        mesh.AddTube(radius: .085f, segments: 8, ridge);
    });

    public static Hat Fire => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] brim = [new(.9f, -.06f), new(1.30f, -.10f), new(1.30f, -.02f), new(1.05f, .08f)];
        using (mesh.PushScale(z: 1.16f))
            mesh.AddRevolved(segments: 28, edgeRadius: .06f, brim);
        DrawDome(mesh, height: .72f);
        Vector3[] ridge = [new(0, .30f, .96f), new(0, .62f, .66f), new(0, .76f, 0), new(0, .58f, -.70f), new(0, .10f, -1.0f)];
        mesh.AddTube(radius: .075f, segments: 8, ridge);
        mesh.Paint = Palette.Honey;
        Vector2[] shield =
            [new(-.24f, -.22f), new(0, -.32f), new(.24f, -.22f), new(.22f, .22f), new(0, .30f), new(-.22f, .22f)];
        using (mesh.PushTransform(new Vector3(0, .34f, 1.02f), pitch: -104))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .08f, shield), thickness: .10f, edgeRadius: .04f);
    });

    /// <summary>Cycling and skating helmet.</summary>
    public static Hat Skater => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .66f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night.WithGloss(.3f);
        float[] stripePositions = [-.42f, 0, .42f];
        foreach (float x in stripePositions)
        {
            float drop = .2f * MathF.Abs(x);
            mesh.AddTube(radius: .06f, segments: 6, new(x, .56f - drop, .62f), new(x * 1.05f, .66f - drop, .2f));
        }
    });
}
