using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.UnderTheSea;

/// <summary>3D models of the submarine's parts. Unless stated otherwise, the origin is at the centre of the submarine.</summary>
static class SubmarineModels
{
    /// <summary>Position of the lid's hinge, relative to the centre of the submarine.</summary>
    public static readonly Vector3 Hinge = new(0, .36f, -1.95f);

    static readonly AnimatorLayer movements = new("Whole",
        WhenTriggered("Bump", Clip.Once("Bump", seconds: .8f, Bump)) with { BlendSeconds = .03f },
        WhenTriggered("PunchDown", Clip.Once("PunchDown", seconds: .9f, Dip)) with { BlendSeconds = .03f },
        Else(Clip.Loop("Idle", seconds: 4, Rock)));

    /// <summary>3D model of the submarine's hull, which rocks on the water.</summary>
    public static Toy Hull =>
        field ??= SeaEffects.CreateJointedToy("Hull", Model.Create(DrawHull), new AnimatorController("Submarine").With(movements));

    /// <summary>3D model of the lid's glass dome.</summary>
    public static Model Glass => field ??= ShapeMesher.Build(Sdf.Box(.9f, 1.4f, 1.9f, cornerRadius: .8f).At(0, .3f, 0)
        .IntersectedWith(.03f, Sdf.Above(.36f)), Paint.Tinted.WithGloss(1));

    /// <summary>3D model of the lid's frame, with a periscope.</summary>
    public static Model LidFrame => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey;
        mesh.DrawAt(new(0, .45f, 0), DrawCockpitRim);
        DrawLidArch(mesh);
        mesh.DrawAt(new(0, 1.65f, .2f), DrawPeriscope);
    });

    /// <summary>3D model of the submarine's propeller. The origin is at the hub.</summary>
    public static Model Propeller => field ??= Model.Create(static mesh =>
    {
        const int BladeCount = 3;
        mesh.SetPaint(Palette.Honey).AddSphere(default, radius: .2f, detail: 4);
        for (int i = 0; i < BladeCount; i++)
        {
            using var blade = mesh.PushTransform(default, roll: i * 360f / BladeCount);
            using var pitch = mesh.PushTransform(default, yaw: 35);
            mesh.AddSphere(new(0, .42f, 0), new Vector3(.26f, .38f, .06f), detail: 4);
        }
    });

    static void Bump(Pose pose, float t) =>
        pose.Rotate(Joint.Body, x: -10 * DampedOscillation(t), z: 6 * DampedOscillation(t, frequency: 5));

    static void Dip(Pose pose, float t) => pose.Move(Joint.Body, y: -.25f * DampedOscillation(t, frequency: 2, damping: 4));

    static void Rock(Pose pose, float t) => pose.Rotate(Joint.Body, x: 1.5f * SineWave(t, .25f), z: 2 * SineWave(t, .5f));

    static void DrawHull(MeshBuilder mesh)
    {
        DrawBody(mesh);
        DrawFins(mesh);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .4f).Unlit()).AddSphere(new(0, -.3f, 2.68f), radius: .3f, detail: 5);
        mesh.DrawAt(new(0, .3f, 0), DrawCockpit);
        mesh.ForBothSides(1, side =>
        {
            foreach (float z in stackalloc[] { -1.1f, 0, 1.1f }) DrawPorthole(mesh, side, z);
        });
    }

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xFF8A20).WithGloss(.9f);
        using (mesh.PushTransform(0, -.4f, 0)) mesh.AddBox(new(2.2f, 1.5f, 4.7f), edgeRadius: .7f, steps: 6);
        mesh.AddSphere(new(0, -.42f, 1.9f), new Vector3(.95f, .72f, .95f), detail: 8);
        mesh.AddTaperedTube(startRadius: .7f, endRadius: .25f, segments: 12, new(0, -.4f, -1.9f), new(0, -.35f, -2.8f));
    }

    static void DrawFins(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(new Vector3(0, .25f, -2.5f), pitch: -25))
            mesh.AddSphere(default, new Vector3(.1f, .65f, .36f), detail: 5);
        mesh.AddSphere(new(0, -.4f, -2.3f), new Vector3(1.35f, .1f, .38f), detail: 5);
    }

    static void DrawCockpit(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        DrawCockpitRim(mesh);
        mesh.SetPaint(Palette.Berry.WithGloss(.2f)).AddBox(new(1.55f, .14f, 3.5f), edgeRadius: .07f);
    }

    static void DrawPorthole(MeshBuilder mesh, float side, float z)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.05f, -.25f, z), new Vector3(.12f, .33f, .33f), detail: 5);
        mesh.SetPaint(Palette.Ocean.WithGloss(1)).AddSphere(new(side * 1.12f, -.25f, z), new Vector3(.1f, .22f, .22f), detail: 4);
    }

    // Adds a tube along the edge of the cockpit to the mesh.
    static void DrawCockpitRim(MeshBuilder mesh)
    {
        var points = Angle.DirectionsBetween(0, 360, steps: 20).Select(static direction => new Vector3(
            .92f * MathF.CopySign(MathF.Sqrt(MathF.Abs(direction.X)), direction.X), 0,
            1.92f * MathF.CopySign(MathF.Pow(MathF.Abs(direction.Y), .6f), direction.Y)));
        mesh.AddTube(radius: .09f, segments: 7, [.. points]);
    }

    // Adds an arch over the glass dome to the mesh, from stern to bow.
    static void DrawLidArch(MeshBuilder mesh) => mesh.AddTube(radius: .05f, segments: 6,
        new(0, .45f, -1.9f), new(0, 1.05f, -1.88f), new(0, 1.52f, -1.6f), new(0, 1.7f, -1),
        new(0, 1.7f, 1), new(0, 1.52f, 1.6f), new(0, 1.05f, 1.88f), new(0, .45f, 1.9f));

    static void DrawPeriscope(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .11f, segments: 8, default, new(0, .45f, 0), new(0, .6f, .12f), new(0, .6f, .35f));
        mesh.AddSphere(new(0, .03f, 0), new Vector3(.3f, .1f, .3f), detail: 4);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, .6f, .4f), radius: .19f, detail: 4);
    }
}
