namespace Toybox.Toys.Vehicles;

/// <summary>Hollow boats, bent over ribs as it were: bow ahead along x, open on top.</summary>
public static class Hulls
{
    /// <param name="stern">How wide the stern is, as a share of the middle; 0 is as sharp as the bow.</param>
    /// <param name="sheer">How much the ends rise above the middle.</param>
    public static void Hull(this MeshBuilder mesh, float length, float width, float height, float stern, float sheer, Paint outside,
        Paint inside, Paint rim)
    {
        const float Thickness = .16f;
        int ribs = mesh.Steps(18, 8);
        int planks = mesh.Steps(10, 6);
        float Half(float s)
        {
            float full = MathF.Pow(MathF.Max(MathF.Cos(s * MathF.PI / 2), 0), .62f);
            return width / 2 * (s < 0 ? MathF.Max(full, stern * (1 + .12f * s)) : full);
        }
        float Top(float s) => height + sheer * s * s;
        Vector3 At(float s, float angle, float inset)
        {
            var direction = Angle.Direction(180 + angle * 180);
            float half = MathF.Max(Half(s) - inset, 0);
            float low = inset + .16f * height * s * s * s * s;
            float top = Top(s);
            float y = top - (top - low) * MathF.Pow(MathF.Abs(direction.Y), .62f);
            float z = half * MathF.Sign(direction.X) * MathF.Pow(MathF.Abs(direction.X),
                .75f);
            // Bow and stern lean outward.
            float rake = 1 - .14f * s * s * (1 - y / top) * (s < 0 && stern > 0 ? .4f : 1);
            return new(s * (length / 2 - inset) * rake, y, z);
        }
        void Skin(float inset, bool inward)
        {
            var grid = new uint[ribs + 1, planks + 1];
            for (int i = 0; i <= ribs; i++)
                for (int j = 0; j <= planks; j++)
                {
                    float s = 2f * i / ribs - 1;
                    float angle = j / (float)planks;
                    const float Step = .01f;
                    var along = At(MathF.Min(s + Step, 1), angle, inset) - At(MathF.Max(s - Step, -1), angle, inset);
                    var around = At(s * .995f, MathF.Min(angle + Step, 1), inset) - At(s * .995f, MathF.Max(angle - Step, 0), inset);
                    var normal = Vector3.Cross(around, along);
                    if (normal.LengthSquared() < 1e-12f) normal = new(s, -.5f, 0);
                    var position = At(s, angle, inset);
                    if (Vector3.Dot(normal, position - new Vector3(position.X * .8f, height, 0)) < 0 != inward) normal = -normal;
                    grid[i, j] = mesh.Add(position, normal);
                }
            for (int i = 0; i < ribs; i++)
                for (int j = 0; j < planks; j++) mesh.AddQuad(grid[i, j], grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
            if (stern == 0) return;
            // A flat board closes the stern.
            var board = Enumerable.Range(0, planks + 1).Select(j =>
                mesh.Add(At(-1, j / (float)planks, inset), new(inward ? 1 : -1, 0, 0))).ToArray();
            for (int j = 1; j < planks; j++) mesh.AddTriangle(board[0], board[j], board[j + 1]);
        }
        mesh.Paint = outside;
        Skin(0, false);
        mesh.Paint = inside;
        Skin(Thickness, true);
        mesh.Paint = rim;
        int parts = mesh.Steps(12, 6);
        foreach (float side in stackalloc[] { 0f, 1 })
            mesh.AddTube(.13f, 8, [.. Enumerable.Range(0, parts + 1).Select(i => At((2f * i / parts - 1) * .998f, side, .06f))]);
        if (stern > 0) mesh.AddTube(.13f, 8, At(-.998f, 0, .06f), At(-.998f, 1, .06f));
    }
}
