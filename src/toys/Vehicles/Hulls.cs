namespace Toybox.Toys.Vehicles;

/// <summary>Draws hollow boat hulls that are open at the top. The bow points along the positive x axis.</summary>
public static class Hulls
{
    /// <summary>Adds the hollow hull of a boat, with a rim, to the mesh.</summary>
    public static void AddHull(this MeshBuilder mesh, HullShape hull, Paint outside, Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        mesh.Paint = outside;
        new HullSkin(hull, Inset: 0, IsInside: false).Draw(mesh);
        mesh.Paint = inside;
        new HullSkin(hull, Thickness, IsInside: true).Draw(mesh);
        mesh.Paint = rim;
        DrawRim(mesh, hull);
    }

    static void DrawRim(MeshBuilder mesh, HullShape hull)
    {
        // The rim ends just before the bow and the stern.
        const float End = .998f;
        const float Radius = .13f, Inset = .06f;
        int parts = mesh.GetStepCount(12, min: 6);
        foreach (float angle in stackalloc[] { 0f, 1 })
        {
            var line = Enumerable.Range(0, parts + 1).Select(i => hull.GetPoint((2f * i / parts - 1) * End, angle, Inset));
            mesh.AddTube(Radius, segments: 8, [.. line]);
        }
        if (hull.HasFlatStern)
            mesh.AddTube(Radius, segments: 8, hull.GetPoint(-End, angle: 0, Inset), hull.GetPoint(-End, angle: 1, Inset));
    }
}
