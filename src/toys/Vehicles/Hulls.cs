namespace Toybox.Toys.Vehicles;

/// <summary>Draws the hollow hulls of boats, which are open at the top. The bow points along the positive x axis.</summary>
public static class Hulls
{
    /// <summary>Draws a hollow hull with a rim.</summary>
    /// <param name="stern">Width of the stern, relative to the middle of the hull. 0 for a stern that is as pointed as the bow.</param>
    /// <param name="sheer">Height by which the ends rise above the middle.</param>
    public static void AddHull(this MeshBuilder mesh, float length, float width, float height, float stern, float sheer, Paint outside,
        Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        int ribs = mesh.GetStepCount(18, 8);
        int planks = mesh.GetStepCount(10, 6);
        // In the local functions, s is the position along the hull, from -1 at the stern to 1 at the bow. The angle goes from 0 to 1 around
        // the hull, from rim to rim.
        float HalfWidth(float s)
        {
            float full = MathF.Pow(MathF.Max(MathF.Cos(s * MathF.PI / 2), 0), .62f);
            return width / 2 * (s < 0 ? MathF.Max(full, stern * (1 + .12f * s)) : full);
        }
        float RimHeight(float s) => height + sheer * s * s;
        Vector3 PointAt(float s, float angle, float inset)
        {
            var direction = Angle.Direction(180 + angle * 180);
            float half = MathF.Max(HalfWidth(s) - inset, 0);
            float bottom = inset + .16f * height * s * s * s * s;
            float top = RimHeight(s);
            float y = top - (top - bottom) * MathF.Pow(MathF.Abs(direction.Y), .62f);
            float z = half * MathF.Sign(direction.X) * MathF.Pow(MathF.Abs(direction.X), .75f);
            // The bow and the stern lean outward.
            float rake = 1 - .14f * s * s * (1 - y / top) * (s < 0 && stern > 0 ? .4f : 1);
            return new(s * (length / 2 - inset) * rake, y, z);
        }
        void AddSkin(float inset, bool inward)
        {
            var grid = new uint[ribs + 1, planks + 1];
            for (int i = 0; i <= ribs; i++)
                for (int j = 0; j <= planks; j++)
                {
                    float s = 2f * i / ribs - 1;
                    float angle = j / (float)planks;
                    const float Step = .01f;
                    var along = PointAt(MathF.Min(s + Step, 1), angle, inset) - PointAt(MathF.Max(s - Step, -1), angle, inset);
                    var around = PointAt(s * .995f, MathF.Min(angle + Step, 1), inset) - PointAt(s * .995f, MathF.Max(angle - Step, 0),
                        inset);
                    var normal = Vector3.Cross(around, along);
                    if (normal.LengthSquared() < 1e-12f) normal = new(s, -.5f, 0);
                    var position = PointAt(s, angle, inset);
                    if (Vector3.Dot(normal, position - new Vector3(position.X * .8f, height, 0)) < 0 != inward) normal = -normal;
                    grid[i, j] = mesh.AddVertex(position, normal);
                }
            for (int i = 0; i < ribs; i++)
                for (int j = 0; j < planks; j++) mesh.AddQuad(grid[i, j], grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
            if (stern == 0) return;
            // Close the stern with a flat board.
            uint[] board = [.. Enumerable.Range(0, planks + 1)
                .Select(j => mesh.AddVertex(PointAt(-1, j / (float)planks, inset), new(inward ? 1 : -1, 0, 0)))];
            for (int j = 1; j < planks; j++) mesh.AddTriangle(board[0], board[j], board[j + 1]);
        }
        mesh.Paint = outside;
        AddSkin(0, false);
        mesh.Paint = inside;
        AddSkin(Thickness, true);
        mesh.Paint = rim;
        int parts = mesh.GetStepCount(12, 6);
        foreach (float side in stackalloc[] { 0f, 1 })
            mesh.AddTube(.13f, 8, [.. Enumerable.Range(0, parts + 1).Select(i => PointAt((2f * i / parts - 1) * .998f, side, .06f))]);
        if (stern > 0) mesh.AddTube(.13f, 8, PointAt(-.998f, 0, .06f), PointAt(-.998f, 1, .06f));
    }
}
