using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of the flames of a candle, a campfire or a fireplace.</summary>
static class FlameModel
{
    /// <summary>Joint that moves all the flames.</summary>
    public const Joint Flames = Joint.Rotor;

    /// <summary>Looped animation of flickering flames.</summary>
    public static readonly Clip Flickering = Clip.Loop("Flickering", seconds: 2, (pose, t) =>
    {
        pose.Scale(Flames, 1 + .05f * SineWave(t, 3), 1 + .1f * SineWave(t, 2.5f, phase: .2f) + .05f * SineWave(t, 5), 1);
        pose.Rotate(Flames, z: 3 * SineWave(t, 1.5f));
    });

    /// <summary>Adds three nested flames to the mesh, for example for a candle or a fireplace.</summary>
    public static void Draw(MeshBuilder mesh, float size)
    {
        AddFlame(Palette.Poppy.Mix(Palette.Carrot, .1f).WithGlow(.6f, coloured: true), scale: 1, z: 0);
        AddFlame(Palette.Carrot.WithGlow(.6f, coloured: true), scale: .74f, z: -.16f);
        AddFlame(Palette.Honey.WithGlow(1), scale: .48f, z: -.3f);

        void AddFlame(Paint paint, float scale, float z)
        {
            using var position = mesh.PushTransform(new Vector3(0, 0, z * size), scale: size * scale);
            using var flatness = mesh.PushScale(z: .5f);
            DrawFlame(mesh.SetPaint(paint));
        }
    }

    static void DrawFlame(MeshBuilder mesh)
    {
        Vector2[] belly = [new(0, 0), new(.36f, .04f), new(.52f, .3f), new(.42f, .68f)];
        Vector2[] tip = [new(.2f, 1.05f), new(.06f, 1.4f), new(0, 1.45f)];
        mesh.AddRevolved(segments: 20, Outline.SmoothOpen([.. belly, .. tip]));
        if (mesh.Level != DetailLevel.Far) DrawSideTongues(mesh);
    }

    static void DrawSideTongues(MeshBuilder mesh)
    {
        var tongue = Outline.SmoothOpen(new(0, 0), new(.36f, .04f), new(.5f, .3f), new(.36f, .75f), new(.08f, 1.3f), new(0, 1.35f));
        mesh.ForBothSides(.46f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .02f, 0), roll: x * -30, scale: .56f)) mesh.AddRevolved(segments: 14, tongue);
        });
    }
}
