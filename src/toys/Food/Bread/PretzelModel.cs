using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a pretzel.</summary>
static class PretzelModel
{
    /// <summary>Adds an upright pretzel to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Vector3[] frontEnd = [new(.62f, .34f, -.16f), new(.1f, .82f, -.18f)];
        Vector3[] leftLoop = [new(-.5f, 1.25f, -.04f), new(-1, 1.1f, 0), new(-1.12f, .66f, .02f), new(-.7f, .26f, .04f)];
        Vector3 bottom = new(0, .2f, .06f);
        Vector3[] rightLoop = [new(.7f, .26f, .04f), new(1.12f, .66f, .02f), new(1, 1.1f, 0), new(.5f, 1.25f, .04f)];
        Vector3[] backEnd = [new(-.1f, .82f, .14f), new(-.62f, .34f, -.12f)];
        var rope = Splines.CreateCatmullRomCurve([.. frontEnd, .. leftLoop, bottom, .. rightLoop, .. backEnd], mesh.GetStepCount(4));
        mesh.SetPaint(Crust.WithGloss(.6f)).AddTube(segments: 12, t => .15f + .07f * MathF.Sin(t * MathF.PI), rope);
        if (mesh.Level != DetailLevel.Far) DrawSalt(mesh, [leftLoop[0], leftLoop[2], bottom, rightLoop[1], rightLoop[3]]);
    }

    static void DrawSalt(MeshBuilder mesh, Vector3[] positions)
    {
        mesh.SetPaint(Palette.Milk);
        foreach (var position in positions) mesh.AddSphere(position + new Vector3(0, .05f, -.2f), radius: .05f, detail: 2);
    }
}
