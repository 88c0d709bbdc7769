namespace Toybox.Toys.Vehicles;

/// <summary>Draws the hollow hulls of boats, which are open at the top. The bow points along the positive x axis.</summary>
public static class Hulls
{
    /// <summary>Adds the hollow hull of a boat to the mesh, with a rim.</summary>
    public static void AddHull(this MeshBuilder mesh, HullShape hull, Paint outside, Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        mesh.Paint = outside;
        DrawSkin(mesh, hull, inset: 0, isInside: false);
        mesh.Paint = inside;
        DrawSkin(mesh, hull, Thickness, isInside: true);
        mesh.Paint = rim;
        DrawRim(mesh, hull);
    }

    static void DrawSkin(MeshBuilder mesh, HullShape hull, float inset, bool isInside)
    {
        int ribs = mesh.GetStepCount(18, min: 8);
        int planks = mesh.GetStepCount(10, min: 6);
        var grid = new uint[ribs + 1, planks + 1];
        for (int i = 0; i <= ribs; i++)
            for (int j = 0; j <= planks; j++)
            {
                float station = 2f * i / ribs - 1;
                float angle = j / (float)planks;
                grid[i, j] = mesh.AddVertex(hull.GetPoint(station, angle, inset), hull.GetNormal(station, angle, inset, isInside));
            }
        for (int i = 0; i < ribs; i++)
            for (int j = 0; j < planks; j++) mesh.AddQuad(grid[i, j], grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
        if (hull.HasFlatStern) DrawSternBoard(mesh, hull, planks, inset, isInside);
    }

    static void DrawSternBoard(MeshBuilder mesh, HullShape hull, int planks, float inset, bool isInside)
    {
        Vector3 normal = new(isInside ? 1 : -1, 0, 0);
        var corners = Enumerable.Range(0, planks + 1).Select(j => hull.GetPoint(-1, j / (float)planks, inset));
        uint[] board = [.. corners.Select(corner => mesh.AddVertex(corner, normal))];
        for (int j = 1; j < planks; j++) mesh.AddTriangle(board[0], board[j], board[j + 1]);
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
