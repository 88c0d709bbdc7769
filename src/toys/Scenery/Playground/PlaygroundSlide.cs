namespace Toybox.Toys.Scenery;

/// <summary>3D model of a playground slide. Also calculates the position of a figure on its way down.</summary>
public static class PlaygroundSlide
{
    /// <summary>Height of the platform at the top of the slide, in units.</summary>
    internal const float DeckHeight = 2.9f;

    // Profile of the slide's surface in a side view, from top to bottom.
    static readonly Vector2[] chute =
        [new(.2f, DeckHeight), new(.9f, DeckHeight - .06f), new(1.6f, DeckHeight - .45f), new(4.3f, .95f), new(5f, .62f), new(6.1f, .56f)];

    /// <summary>Creates a playground slide with a spot for a figure to stand at the top.</summary>
    internal static Toy CreateToy(Colour frame, Colour slide, Colour roof) => new()
    {
        Name = "Slide",
        Model = Model.Create(mesh => mesh.AddSlide(frame, slide, roof)),
        Sockets = [new(SocketKind.Stand, new(-.65f, DeckHeight + .03f, 0), new(0, 90, 0))],
    };

    /// <summary>
    /// Adds a playground slide to the mesh: a tower with a ladder and a roof, and a chute that runs down along the positive x axis.
    /// </summary>
    public static void AddSlide(this MeshBuilder mesh, Colour frameColour, Colour slideColour, Colour roofColour)
    {
        new SlideTower(frameColour, roofColour).Draw(mesh);
        mesh.Paint = slideColour;
        mesh.AddExtruded(CreateBoard(mesh, below: -.16f, above: 0), thickness: 1.75f, edgeRadius: .06f);
        mesh.ForBothSides(.92f, z =>
            mesh.AddExtruded(new(0, 0, z), CreateBoard(mesh, below: -.2f, above: .42f), thickness: .2f, edgeRadius: .08f));
        mesh.Paint = frameColour;
        mesh.AddStandingBox(5.6f, 0, 0, size: new(.3f, .45f, 1.3f), edgeRadius: .1f);
    }

    // Creates the side view of a board that follows the surface of the slide, between two heights relative to the surface.
    static Outline CreateBoard(MeshBuilder mesh, float below, float above)
    {
        var upperEdge = chute.Select(point => point + Vector2.UnitY * above);
        var lowerEdge = chute.Reverse().Select(point => point + Vector2.UnitY * below);
        return mesh.RoundedOutline(radius: .05f, [.. upperEdge, .. lowerEdge]);
    }

    /// <summary>Returns the position of a figure on a playground slide, and the slope at that position, in degrees.</summary>
    /// <param name="progress">Progress along the slide, from 0 at the top to 1 at the end.</param>
    public static (Vector3 At, float Tilt) GetSlidePoint(float progress)
    {
        // Stop just before the last point, so that there is always a next one.
        float position = Math.Clamp(progress, 0, 1) * (chute.Length - 1.001f);
        int segment = (int)position;
        Vector2 start = chute[segment];
        Vector2 end = chute[segment + 1];
        Vector2 point = Vector2.Lerp(start, end, position - segment);
        Vector2 direction = end - start;
        return (new(point, 0), float.RadiansToDegrees(MathF.Atan2(-direction.Y, direction.X)));
    }
}
