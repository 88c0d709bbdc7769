using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>Model of a pretzel.</summary>
static class PretzelModel
{
    /// <summary>Adds an upright pretzel to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Crust.WithGloss(.6f));
        Vector3[] ring = [new(.62f, .34f, -.16f), new(.1f, .82f, -.18f), new(-.5f, 1.25f, -.04f), new(-1, 1.1f, 0),
            new(-1.12f, .66f, .02f), new(-.7f, .26f, .04f), new(0, .2f, .06f), new(.7f, .26f, .04f), new(1.12f, .66f, .02f),
            new(1, 1.1f, 0), new(.5f, 1.25f, .04f), new(-.1f, .82f, .14f), new(-.62f, .34f, -.12f)];
        mesh.AddTube(segments: 12, t => .15f + .07f * MathF.Sin(t * MathF.PI), Splines.CreateCatmullRomCurve(ring, mesh.GetStepCount(4)));
        if (mesh.Level != DetailLevel.Far) DrawSalt(mesh, ring);
    }

    static void DrawSalt(MeshBuilder mesh, Vector3[] ring)
    {
        mesh.SetPaint(Palette.Milk);
        foreach (int i in (ReadOnlySpan<int>)[2, 4, 6, 8, 10])
            mesh.AddSphere(ring[i] + new Vector3(0, .05f, -.2f), radius: .05f, detail: 2);
    }
}
