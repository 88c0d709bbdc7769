namespace Toybox.Toys.Tools;

/// <summary>3D model of a combination spanner, with a ring at the bottom and open jaws at the top.</summary>
static class SpannerModel
{
    /// <summary>Draws an upright combination spanner, with a ring at the bottom and open jaws at the top.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .02f, 0);
        mesh.Paint = colour;
        DrawRingEnd();
        var shaft = mesh.CreateRoundedRectangle(radius: .05f, left: -.11f, bottom: .35f, right: .11f, top: .9f);
        mesh.AddExtruded(shaft, thickness: .13f, edgeRadius: .05f);
        DrawJaws();

        void DrawRingEnd()
        {
            var ring = Outline.Circle(new(0, .24f), radius: .24f, mesh.GetStepCount(24, min: 12));
            var hexagon = Outline.Circle(new(0, .24f), radius: .12f, segments: 6);
            mesh.AddExtruded(ring, thickness: .14f, edgeRadius: .05f, hexagon);
        }

        void DrawJaws()
        {
            var jaws = mesh.RoundedOutline(radius: .07f,
                new(-.12f, .82f), new(.12f, .82f), new(.29f, 1), new(.31f, 1.2f), new(.15f, 1.35f),
                new(.14f, 1.1f), new(-.14f, 1.1f), new(-.15f, 1.35f), new(-.31f, 1.2f), new(-.29f, 1));
            mesh.AddExtruded(jaws, thickness: .14f, edgeRadius: .05f);
        }
    }
}
