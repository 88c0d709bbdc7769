namespace Toybox.Toys.Playthings;

/// <summary>Model of a surfboard with a fin.</summary>
static class SurfboardModel
{
    /// <summary>Draws a surfboard with a fin.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        var board = Outline.SmoothClosed(
            [.. Angle.Directions(mesh.GetStepCount(34, min: 16), startAngle: 90)
                .Select(direction => new Vector2(direction.X * .52f * (1 - .22f * direction.Y), 1.65f + direction.Y * 1.62f))]);
        mesh.SetPaint(colour).AddExtruded(board, thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(secondColour).AddBox(0, 1.65f, -.065f, new(.1f, 2.9f, .03f), edgeRadius: .012f, steps: 1);
        mesh.AddExtruded(new(0, 2.2f, -.08f), Garden.CreatePetals(mesh, 5, inner: .12f, outer: .28f), thickness: .04f, edgeRadius: .015f);
        using (mesh.PushTransform(new Vector3(0, .35f, .14f), yaw: 90))
            mesh.SetPaint(Palette.Night).AddExtruded(mesh.RoundedOutline(.04f, new(-.08f, -.16f), new(-.08f, .16f), new(.2f, -.14f)),
                thickness: .05f, edgeRadius: .02f);
    }
}
