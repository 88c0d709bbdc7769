namespace Toybox.Toys.Food;

/// <summary>3D model of a wrapped sweet.</summary>
static class SweetModel
{
    /// <summary>Adds a striped sweet to the mesh, in a wrapper with twisted ends.</summary>
    /// <param name="paper">Colour of the wrapper.</param>
    public static void Draw(MeshBuilder mesh, Colour paper)
    {
        using var _ = mesh.PushTransform(0, .62f, 0);
        mesh.SetPaint(paper).AddSphere(default, radii: new(.78f, .6f, .6f), detail: 8);
        mesh.SetPaint(paper.Mix(Palette.Milk, .45f));
        foreach (var (x, radius) in new[] { (-.38f, .52f), (0, .595f), (.38f, .52f) })
            using (mesh.PushTransform(new Vector3(x, 0, 0), roll: 90)) mesh.AddFlatRing(radius, thickness: .05f, segments: 20);
        mesh.SetPaint(paper);
        mesh.ForBothSides(1, DrawPaperTwist);

        void DrawPaperTwist(float side)
        {
            foreach (var direction in Angle.Directions(5, startAngle: 10))
                mesh.AddTaperedTube(startRadius: .07f, endRadius: .2f, segments: 8,
                    new(side * .72f, 0, 0), new(side * 1.35f, direction.X * .36f, direction.Y * .36f));
        }
    }
}
