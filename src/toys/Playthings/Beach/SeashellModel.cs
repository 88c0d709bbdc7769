namespace Toybox.Toys.Playthings;

/// <summary>Procedural 3D model of a seashell.</summary>
static class SeashellModel
{
    /// <summary>Adds a seashell to the mesh.</summary>
    /// <param name="kind">Snail shell, or long, pointed shell.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, ShellKind kind)
    {
        if (kind == ShellKind.Snail) DrawSnailShell(mesh, colour);
        else DrawPointedShell(mesh, colour);
    }

    static void DrawSnailShell(MeshBuilder mesh, Colour colour)
    {
        const int PointCount = 22;
        const int DegreesPerPoint = 42;
        const int StartAngle = 30;
        Vector3[] spiral = [.. Enumerable.Range(0, PointCount).Select(GetSpiralPoint)];
        mesh.SetPaint(colour).AddTube(segments: 12, t => .05f + .24f * t * t + .05f * t, spiral);

        // Returns a point on the spiral of the shell by its index. The spiral widens from the centre to the opening.
        static Vector3 GetSpiralPoint(int i)
        {
            float progress = i / (PointCount - 1f);
            var direction = Angle.Direction(i * DegreesPerPoint + StartAngle);
            return new(direction.X * .42f * progress, .34f + direction.Y * .34f * progress, -.16f + .18f * progress);
        }
    }

    static void DrawPointedShell(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(-.6f, .24f, 0), roll: -78);
        for (int i = 0; i < 7; i++)
        {
            float height = .1f + i * .16f - i * i * .006f;
            float radius = .27f - i * .034f;
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .4f);
            mesh.AddSphere(new(0, height, 0), radii: new(radius, .14f, radius), detail: 5);
        }
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Milk, .3f)).AddSphere(new(-.08f, -.02f, -.06f), radii: new(.18f, .1f, .18f), detail: 4);
    }
}
