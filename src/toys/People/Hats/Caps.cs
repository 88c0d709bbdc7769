using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>3D models of caps with a peak.</summary>
public static class Caps
{
    public static Hat Cap => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .62f);
        DrawVisor(mesh, y: .02f, pitch: 108, CreateVisor(mesh, halfWidth: .72f, depth: .52f), thickness: .09f, edgeRadius: .04f);
        mesh.AddSphere(new(0, .66f, 0), radius: .09f, detail: 3);
    });

    /// <summary>Peaked cap for police officers, pilots, captains and train guards.</summary>
    public static Hat Peaked => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] top = [new(.94f, .06f), new(1.03f, .08f), new(1.20f, .40f), new(1.14f, .50f), new(.6f, .58f), new(0, .60f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .06f, top);
        mesh.Paint = Palette.Night.WithGloss(.6f);
        DrawCapBand(mesh);
        DrawVisor(mesh, y: -.03f, pitch: 106, CreateVisor(mesh, halfWidth: .68f, depth: .42f), thickness: .07f, edgeRadius: .03f);
        DrawWingedBadge(mesh.SetPaint(Palette.Honey.WithGloss(.9f)));
    });

    /// <summary>Train driver's cap, pleated and striped.</summary>
    public static Hat Engineer => field ??= Hat.CreateFromDrawing(mesh =>
    {
        const int StripePairs = 8;
        var top = Outline.SmoothOpen(new(.94f, .04f), new(1.04f, .06f), new(1.14f, .30f), new(1.06f, .48f), new(.60f, .58f), new(0, .60f));
        Paint[] stripes = [Paint.Tinted.WithGloss(.3f), Palette.Milk.WithGloss(.3f)];
        if (mesh.Level == DetailLevel.Far) mesh.AddRevolved(12, top);
        else mesh.AddRevolvedPanels(2, top, [.. Enumerable.Repeat(stripes, StripePairs).SelectMany(pair => pair)]);
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        DrawCapBand(mesh);
        DrawVisor(mesh, y: -.02f, pitch: 100, CreateVisor(mesh, halfWidth: .66f, depth: .42f), thickness: .08f, edgeRadius: .035f);
    });

    static void DrawCapBand(MeshBuilder mesh)
    {
        Vector2[] band = [new(.94f, -.06f), new(1.035f, -.05f), new(1.035f, .12f), new(.94f, .13f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .03f, band);
    }

    /// <summary>Adds the peak of a cap to the mesh.</summary>
    /// <param name="pitch">Angle between the peak and the vertical, in degrees.</param>
    static void DrawVisor(MeshBuilder mesh, float y, float pitch, Outline outline, float thickness, float edgeRadius)
    {
        using (mesh.PushTransform(new Vector3(0, y, .86f), pitch: pitch)) mesh.AddExtruded(outline, thickness, edgeRadius);
    }

    static void DrawWingedBadge(MeshBuilder mesh)
    {
        using var badge = mesh.PushTransform(new Vector3(0, .28f, 1.10f), pitch: -18);
        mesh.AddSphere(default, radii: new(.14f, .14f, .05f), detail: 4);
        mesh.ForBothSides(.22f, x => mesh.AddSphere(new(x, .02f, -.02f), radii: new(.13f, .05f, .035f), detail: 3));
    }

    static Outline CreateVisor(MeshBuilder mesh, float halfWidth, float depth)
    {
        var arc = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
            .Select(direction => direction * new Vector2(halfWidth, depth));
        return mesh.RoundedOutline(radius: .1f, [new(halfWidth, -.2f), .. arc, new(-halfWidth, -.2f)]);
    }
}
