using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a radish.</summary>
static class RadishModel
{
    /// <summary>Adds a radish to the mesh, with its root pointing down.</summary>
    public static void Draw(MeshBuilder mesh, Colour skin)
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, Outline.SmoothOpen(new(0, 0), new(.04f, .02f), new(.14f, .3f), new(.45f, .55f)));
        var side = mesh.GetArc(centre: new(0, 1.15f), radii: new(.82f, .75f), from: -60, to: 78, steps: 10, min: 5);
        mesh.SetPaint(skin).AddRevolved(segments: 24, Outline.SmoothOpen([.. side, new(0, 1.9f)]));
        mesh.SetPaint(Green.WithGloss(.5f));
        float[] outwardLeans = [6, 26, 26, 26, 26];
        foreach (var (i, lean) in outwardLeans.Index())
            using (mesh.PushTransform(new Vector3(0, 1.8f, 0), yaw: i * 72 + 20, roll: -lean))
            using (mesh.PushScale(z: 2))
                mesh.AddTube(segments: 8, t => .05f + .15f * MathF.Pow(MathF.Sin(t * 2.9f), 2), default, new(0, .6f, 0), new(.1f, 1.3f, 0));
    }
}
