namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bunch of balloons.</summary>
static class BalloonBunchModel
{
    /// <summary>Draws a bunch of five round balloons. Their strings meet at the origin.</summary>
    public static void Draw(MeshBuilder mesh, ReadOnlySpan<Colour> colours)
    {
        Vector3[] knots = [new(0, 2.35f, 0), new(-.62f, 1.85f, .05f), new(.64f, 1.9f, 0), new(-.22f, 1.6f, -.42f), new(.34f, 1.55f, -.35f)];
        foreach (var (i, knot) in knots.Index())
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .012f, segments: 4, default, knot * new Vector3(.3f, .5f, .3f), knot);
            using var _ = mesh.PushTransform(knot, roll: -knot.X * 14, scale: .82f);
            mesh.Paint = colours[i % colours.Length];
            BalloonModel.DrawKnot(mesh, segments: 10);
            BalloonShapes.DrawRound(mesh);
        }
    }
}
