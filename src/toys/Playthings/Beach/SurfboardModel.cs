namespace Toybox.Toys.Playthings;

/// <summary>3D model of a surfboard with a fin.</summary>
static class SurfboardModel
{
    /// <summary>Draws an upright surfboard with a stripe and a flower on its front.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour stripeColour)
    {
        var points = Angle.Directions(mesh.GetStepCount(34, min: 16), startAngle: 90).Select(GetEdgePoint);
        mesh.SetPaint(colour).AddExtruded(Outline.SmoothClosed([.. points]), thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(stripeColour).AddBox(0, 1.65f, -.065f, size: new(.1f, 2.9f, .03f), edgeRadius: .012f, steps: 1);
        mesh.AddExtruded(new(0, 2.2f, -.08f), Garden.CreatePetals(mesh, 5, inner: .12f, outer: .28f), thickness: .04f, edgeRadius: .015f);
        DrawFin(mesh.SetPaint(Palette.Night));

        // Returns a point on the outline of the board: an ellipse that becomes narrower towards the upper end.
        static Vector2 GetEdgePoint(Vector2 direction) =>
            new(direction.X * .52f * (1 - .22f * direction.Y), 1.65f + direction.Y * 1.62f);
    }

    static void DrawFin(MeshBuilder mesh)
    {
        var fin = mesh.RoundedOutline(radius: .04f, new(-.08f, -.16f), new(-.08f, .16f), new(.2f, -.14f));
        using (mesh.PushTransform(0, .35f, .14f, yaw: 90)) mesh.AddExtruded(fin, thickness: .05f, edgeRadius: .02f);
    }
}
