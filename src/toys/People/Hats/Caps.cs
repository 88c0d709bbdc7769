using static Toybox.Toys.People.HatParts;

namespace Toybox.Toys.People;

/// <summary>Models of caps with a visor.</summary>
public static class Caps
{
    public static Hat Cap => field ??= Hat.CreateFromDrawing(mesh =>
    {
        DrawDome(mesh, height: .62f);
        using (mesh.PushTransform(new Vector3(0, .02f, .86f), pitch: 108))
            mesh.AddExtruded(CreateVisor(mesh, halfWidth: .72f, depth: .52f), thickness: .09f, edgeRadius: .04f);
        mesh.AddSphere(new(0, .66f, 0), radius: .09f, detail: 3);
    });

    /// <summary>Peaked cap of police officers, pilots, captains and train guards.</summary>
    public static Hat Peaked => field ??= Hat.CreateFromDrawing(mesh =>
    {
        Vector2[] top = [new(.94f, .06f), new(1.03f, .08f), new(1.20f, .40f), new(1.14f, .50f), new(.6f, .58f), new(0, .60f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .06f, top);
        mesh.Paint = Palette.Night.WithGloss(.6f);
        DrawCapBand(mesh);
        using (mesh.PushTransform(new Vector3(0, -.03f, .86f), pitch: 106))
            mesh.AddExtruded(CreateVisor(mesh, halfWidth: .68f, depth: .42f), thickness: .07f, edgeRadius: .03f);
        mesh.Paint = Palette.Honey.WithGloss(.9f);
        using (mesh.PushTransform(new Vector3(0, .28f, 1.10f), pitch: -18))
        {
            mesh.AddSphere(default, radii: new(.14f, .14f, .05f), detail: 4);
            foreach (float side in Drawing.BothSides)
                mesh.AddSphere(new(side * .22f, .02f, -.02f), radii: new(.13f, .05f, .035f), detail: 3);
        }
    });

    /// <summary>Pleated, striped cap of a train driver.</summary>
    public static Hat Engineer => field ??= Hat.CreateFromDrawing(mesh =>
    {
        const int StripePairs = 8;
        var top = Outline.SmoothOpen(new(.94f, .04f), new(1.04f, .06f), new(1.14f, .30f), new(1.06f, .48f), new(.60f, .58f), new(0, .60f));
        Paint[] stripes = [Paint.Tinted.WithGloss(.3f), Palette.Milk.WithGloss(.3f)];
        if (mesh.Level == DetailLevel.Far) mesh.AddRevolved(12, top);
        else mesh.AddRevolvedPanels(2, top, [.. Enumerable.Repeat(stripes, StripePairs).SelectMany(pair => pair)]);
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        DrawCapBand(mesh);
        using (mesh.PushTransform(new Vector3(0, -.02f, .86f), pitch: 100))
            mesh.AddExtruded(CreateVisor(mesh, halfWidth: .66f, depth: .42f), thickness: .08f, edgeRadius: .035f);
    });

    static void DrawCapBand(MeshBuilder mesh)
    {
        Vector2[] band = [new(.94f, -.06f), new(1.035f, -.05f), new(1.035f, .12f), new(.94f, .13f)];
        mesh.AddRevolved(segments: 28, edgeRadius: .03f, band);
    }
}
