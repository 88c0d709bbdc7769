namespace Toybox.Toys.Vehicles;

/// <summary>Draws the hollow hulls of boats, which are open at the top. The bow points along the positive x axis.</summary>
public static class Hulls
{
    /// <summary>Adds the hollow hull of a boat to the mesh, with a rim.</summary>
    /// <param name="stern">Width of the stern, relative to the middle of the hull. 0 for a stern that is as pointed as the bow.</param>
    /// <param name="sheer">Height by which the ends rise above the middle.</param>
    public static void AddHull(this MeshBuilder mesh, float length, float width, float height, float stern, float sheer, Paint outside,
        Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        int ribs = mesh.GetStepCount(18, min: 8);
        int planks = mesh.GetStepCount(10, min: 6);
        mesh.Paint = outside;
        DrawSkin(inset: 0, isInside: false);
        mesh.Paint = inside;
        DrawSkin(Thickness, isInside: true);
        mesh.Paint = rim;
        DrawRim();

        // A station is a position along the hull, from -1 at the stern to 1 at the bow. The angle goes from 0 to 1 around the hull, from
        // rim to rim.
        float HalfWidth(float station)
        {
            float full = MathF.Pow(MathF.Max(MathF.Cos(station * MathF.PI / 2), 0), .62f);
            return width / 2 * (station < 0 ? MathF.Max(full, stern * (1 + .12f * station)) : full);
        }

        float RimHeight(float station) => height + sheer * station * station;

        Vector3 PointAt(float station, float angle, float inset)
        {
            // Exponents below 1 make the section through the hull more angular than an ellipse.
            const float BottomExponent = .62f, SideExponent = .75f;
            const float KeelRise = .16f;
            const float EndLean = .14f, SternLeanFactor = .4f;
            var direction = Angle.Direction(180 + angle * 180);
            float halfWidth = MathF.Max(HalfWidth(station) - inset, 0);
            float bottom = inset + KeelRise * height * station * station * station * station;
            float top = RimHeight(station);
            float y = top - (top - bottom) * MathF.Pow(MathF.Abs(direction.Y), BottomExponent);
            float z = halfWidth * MathF.Sign(direction.X) * MathF.Pow(MathF.Abs(direction.X), SideExponent);
            // The bow and the stern lean outward. A flat stern leans less.
            bool isFlatStern = station < 0 && stern > 0;
            float rake = 1 - EndLean * station * station * (1 - y / top) * (isFlatStern ? SternLeanFactor : 1);
            return new(station * (length / 2 - inset) * rake, y, z);
        }

        Vector3 NormalAt(float station, float angle, float inset, bool isInside)
        {
            const float Step = .01f;
            var along = PointAt(MathF.Min(station + Step, 1), angle, inset) - PointAt(MathF.Max(station - Step, -1), angle, inset);
            // Both ends of the hull are pointed, so the direction around the hull is measured slightly beside them.
            float besideEnd = station * .995f;
            var around = PointAt(besideEnd, MathF.Min(angle + Step, 1), inset) - PointAt(besideEnd, MathF.Max(angle - Step, 0), inset);
            var normal = Vector3.Cross(around, along);
            if (normal.LengthSquared() < 1e-12f) normal = new(station, -.5f, 0);
            var position = PointAt(station, angle, inset);
            Vector3 outward = position - new Vector3(position.X * .8f, height, 0);
            bool pointsInward = Vector3.Dot(normal, outward) < 0;
            return pointsInward == isInside ? normal : -normal;
        }

        void DrawSkin(float inset, bool isInside)
        {
            var grid = new uint[ribs + 1, planks + 1];
            for (int i = 0; i <= ribs; i++)
                for (int j = 0; j <= planks; j++)
                {
                    float station = 2f * i / ribs - 1;
                    float angle = j / (float)planks;
                    grid[i, j] = mesh.AddVertex(PointAt(station, angle, inset), NormalAt(station, angle, inset, isInside));
                }
            for (int i = 0; i < ribs; i++)
                for (int j = 0; j < planks; j++) mesh.AddQuad(grid[i, j], grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
            if (stern > 0) DrawSternBoard(inset, isInside);
        }

        void DrawSternBoard(float inset, bool isInside)
        {
            Vector3 normal = new(isInside ? 1 : -1, 0, 0);
            var corners = Enumerable.Range(0, planks + 1).Select(j => PointAt(-1, j / (float)planks, inset));
            uint[] board = [.. corners.Select(corner => mesh.AddVertex(corner, normal))];
            for (int j = 1; j < planks; j++) mesh.AddTriangle(board[0], board[j], board[j + 1]);
        }

        void DrawRim()
        {
            // The rim ends just before the bow and the stern.
            const float End = .998f;
            int parts = mesh.GetStepCount(12, min: 6);
            foreach (float side in stackalloc[] { 0f, 1 })
                mesh.AddTube(radius: .13f, segments: 8,
                    [.. Enumerable.Range(0, parts + 1).Select(i => PointAt((2f * i / parts - 1) * End, side, inset: .06f))]);
            if (stern > 0)
                mesh.AddTube(radius: .13f, segments: 8, PointAt(-End, angle: 0, inset: .06f), PointAt(-End, angle: 1, inset: .06f));
        }
    }
}
