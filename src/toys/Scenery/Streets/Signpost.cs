namespace Toybox.Toys.Scenery;

/// <summary>3D model of a signpost with arrow-shaped boards pointing to alternating sides.</summary>
/// <param name="boardColours">Colours of the boards, from the top.</param>
sealed class Signpost(params Colour[] boardColours)
{
    const float TopBoardY = 3.1f;
    const float BoardSpacing = .8f;

    /// <summary>Distance of the signpost's boards from the centre of its post.</summary>
    const float BoardOffset = .2f;

    public void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.4f);
        mesh.AddRevolved(segments: 14, edgeRadius: .08f, new(.2f, 0), new(.17f, 3.6f), new(0, 3.7f));
        for (int i = 0; i < boardColours.Length; i++)
            using (mesh.PushTransform(0, TopBoardY - i * BoardSpacing, -BoardOffset))
                DrawBoard(mesh.SetPaint(boardColours[i]), pointsLeft: i % 2 == 1, skew: 8 - i * 5);
    }

    /// <summary>
    /// Draws a board of the signpost in front of the post. A board that points to the left is turned around, and is behind the post.
    /// </summary>
    static void DrawBoard(MeshBuilder mesh, bool pointsLeft, float skew)
    {
        Vector2[] board = [new(-.5f, -.3f), new(1.3f, -.3f), new(1.75f, 0), new(1.3f, .3f), new(-.5f, .3f)];
        using (mesh.PushTransform(Vector3.Zero, yaw: pointsLeft ? 180 + skew : skew))
        using (mesh.PushTransform(0, 0, pointsLeft ? -2 * BoardOffset : 0))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .1f, board), thickness: .18f, edgeRadius: .07f);
    }
}
