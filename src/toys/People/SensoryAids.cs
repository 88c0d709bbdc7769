using static Toybox.Toys.People.FaceSurface;

namespace Toybox.Toys.People;

/// <summary>3D models of glasses and hearing aids. They can be combined with any face accessory.</summary>
static class SensoryAids
{
    /// <summary>3D model of round glasses.</summary>
    public static Model Glasses { get; } = HeadBuilder.CreateHeadModel(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        foreach (float side in Drawing.BothSides)
        {
            DrawRim(mesh, side);
            if (mesh.Level < DetailLevel.Far) DrawTemple(mesh, side);
        }
        DrawBridge(mesh);
    });

    public static Model HearingAids { get; } = HeadBuilder.CreateHeadModel(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        foreach (float side in Drawing.BothSides) DrawHearingAid(mesh, side);
    });

    static void DrawRim(MeshBuilder mesh, float side)
    {
        var ring = RingOnFace(side * .365f, .035f, size: new(.24f, .23f), distance: .07f, mesh.GetStepCount(13, min: 9));
        mesh.AddTube(radius: .034f, segments: 6, [.. ring]);
    }

    /// <summary>Draws one temple (side arm) of the glasses, which rests on an ear.</summary>
    static void DrawTemple(MeshBuilder mesh, float side)
    {
        var hinge = PointOnFace(side * .60f, .08f, distance: .07f);
        mesh.AddTube(radius: .03f, segments: 6, hinge, new(side * .87f, .10f, .32f), new(side * .94f, .08f, 0));
    }

    static void DrawBridge(MeshBuilder mesh) => mesh.AddTube(radius: .03f, segments: 6,
        PointOnFace(-.13f, .08f, distance: .07f), PointOnFace(0, .11f, distance: .10f), PointOnFace(.13f, .08f, distance: .07f));

    static void DrawHearingAid(MeshBuilder mesh, float side)
    {
        Vector3[] tube =
        [
            new(side * .99f, -.06f, .10f), new(side * .99f, .10f, .05f), new(side * .97f, .11f, -.09f), new(side * .94f, -.06f, -.17f),
        ];
        mesh.AddTaperedTube(startRadius: .038f, endRadius: .066f, segments: 6, tube);
        mesh.AddSphere(new(side * 1.02f, -.09f, .04f), radius: .042f, detail: 2);
    }
}
