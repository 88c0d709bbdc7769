namespace Toybox.Toys.Vehicles;

/// <summary>Draws the hollow hulls of boats, which are open at the top. The bow points along the positive x axis.</summary>
public static class Hulls
{
    /// <summary>Adds the hollow hull of a boat to the mesh, with a rim.</summary>
    /// <param name="relativeSternWidth">Width of the stern, relative to the middle of the hull. 0 for a stern that is as pointed as the
    /// bow.</param>
    /// <param name="sheer">Height by which the ends rise above the middle.</param>
    public static void AddHull(this MeshBuilder mesh, float length, float width, float height, float relativeSternWidth, float sheer,
        Paint outside, Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        var hull = new HullShape(length, width, height, relativeSternWidth, sheer);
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

    /// <summary>
    /// Surface of a boat's hull. A station is a position along the hull, from -1 at the stern to 1 at the bow. The angle goes from 0 to 1
    /// around the hull, from rim to rim. The inset is the distance inwards from the outer surface.
    /// </summary>
    readonly record struct HullShape(float Length, float Width, float Height, float Stern, float Sheer)
    {
        public bool HasFlatStern => Stern > 0;

        public Vector3 GetPoint(float station, float angle, float inset)
        {
            // Exponents below 1 make the section through the hull more angular than an ellipse.
            const float BottomExponent = .62f, SideExponent = .75f;
            const float KeelRise = .16f;
            const float EndLean = .14f, SternLeanFactor = .4f;
            var direction = Angle.Direction(180 + angle * 180);
            float halfWidth = MathF.Max(GetHalfWidth(station) - inset, 0);
            float bottom = inset + KeelRise * Height * station * station * station * station;
            float top = Height + Sheer * station * station;
            float y = top - (top - bottom) * MathF.Pow(MathF.Abs(direction.Y), BottomExponent);
            float z = halfWidth * MathF.Sign(direction.X) * MathF.Pow(MathF.Abs(direction.X), SideExponent);
            // The bow and the stern lean outward. A flat stern leans less.
            bool isFlatStern = station < 0 && HasFlatStern;
            float rake = 1 - EndLean * station * station * (1 - y / top) * (isFlatStern ? SternLeanFactor : 1);
            return new(station * (Length / 2 - inset) * rake, y, z);
        }

        float GetHalfWidth(float station)
        {
            float pointedWidth = MathF.Pow(MathF.Max(MathF.Cos(station * MathF.PI / 2), 0), .62f);
            float relativeWidth = station < 0 ? MathF.Max(pointedWidth, Stern * (1 + .12f * station)) : pointedWidth;
            return Width / 2 * relativeWidth;
        }

        public Vector3 GetNormal(float station, float angle, float inset, bool isInside)
        {
            const float Step = .01f;
            var along = GetPoint(MathF.Min(station + Step, 1), angle, inset) - GetPoint(MathF.Max(station - Step, -1), angle, inset);
            // Both ends of the hull are pointed, so the direction around the hull is measured slightly beside them.
            float besideEnd = station * .995f;
            var around = GetPoint(besideEnd, MathF.Min(angle + Step, 1), inset) - GetPoint(besideEnd, MathF.Max(angle - Step, 0), inset);
            var normal = Vector3.Cross(around, along);
            if (normal.LengthSquared() < 1e-12f) normal = new(station, -.5f, 0);
            var position = GetPoint(station, angle, inset);
            Vector3 outward = position - new Vector3(position.X * .8f, Height, 0);
            bool pointsInward = Vector3.Dot(normal, outward) < 0;
            return pointsInward == isInside ? normal : -normal;
        }
    }
}
