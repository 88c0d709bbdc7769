namespace Toybox.Toys.Scenery;

/// <summary>Models of road signs and signposts.</summary>
public static class RoadSigns
{
    /// <summary>Draws a road sign: a post with a plate.</summary>
    public static void DrawSign(MeshBuilder mesh, Action<MeshBuilder> drawPlate)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14, edgeRadius: .05f,
            new(0, 0), new(.32f, 0), new(.26f, .16f), new(.1f, .25f), new(.1f, 2.6f), new(0, 2.6f));
        using (mesh.PushTransform(0, 2.9f, -.16f)) drawPlate(mesh);
    }

    /// <summary>Adds an octagonal stop sign with a hand to the mesh.</summary>
    public static void DrawStopPlate(MeshBuilder mesh)
    {
        Vector2[] CreateOctagon(float radius) => [.. Angle.Directions(8, startAngle: 22.5f).Select(direction => direction * radius)];
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.RoundedOutline(radius: .08f, CreateOctagon(.95f)), thickness: .14f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(mesh.RoundedOutline(radius: .07f, CreateOctagon(.84f)), thickness: .2f, edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, -.05f, -.12f)) DrawHand(mesh);
    }

    /// <summary>Adds a round sign with an arrow to the mesh.</summary>
    /// <param name="angle">Direction of the arrow in degrees, anticlockwise from the right.</param>
    public static void DrawArrowPlate(MeshBuilder mesh, Colour colour, float angle)
    {
        mesh.Paint = colour;
        mesh.AddExtruded(Outline.Circle(default, radius: .95f, mesh.GetStepCount(28, min: 12)), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, 0, -.1f), roll: angle)) DrawArrow(mesh);
    }

    /// <summary>Draws a signpost with arrow-shaped boards that point to alternating sides.</summary>
    public static void DrawSignpost(MeshBuilder mesh, ReadOnlySpan<Colour> boards)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.4f);
        mesh.AddRevolved(segments: 14, edgeRadius: .08f, new(.2f, 0), new(.17f, 3.6f), new(0, 3.7f));
        for (int i = 0; i < boards.Length; i++)
        {
            bool pointsLeft = i % 2 == 1;
            float skew = 8 - i * 5;
            float yaw = pointsLeft ? 180 + skew : skew;
            // A board that points to the left is turned around, so that its front is at the opposite side of the post.
            float z = pointsLeft ? -.4f : 0;
            mesh.Paint = boards[i];
            using (mesh.PushTransform(new Vector3(0, 3.1f - i * .8f, -.2f), yaw: yaw))
            using (mesh.PushTransform(0, 0, z))
                DrawBoard(mesh);
        }
    }

    /// <summary>Draws a raised hand: the palm, four fingers, and the thumb on the right.</summary>
    static void DrawHand(MeshBuilder mesh)
    {
        Vector2[] palm = [new(-.26f, -.4f), new(.24f, -.4f), new(.32f, .1f), new(-.3f, .1f)];
        mesh.AddExtruded(mesh.RoundedOutline(radius: .12f, palm), thickness: .1f, edgeRadius: .04f);
        for (int i = 0; i < 4; i++)
        {
            // The middle fingers are the longest.
            float fingertipY = .42f - MathF.Abs(i - 1.4f) * .08f;
            mesh.AddTube(radius: .075f, segments: 6, new(-.23f + i * .155f, 0, 0), new(-.25f + i * .165f, fingertipY, 0));
        }
        mesh.AddTube(radius: .08f, segments: 6, new(.24f, -.15f, 0), new(.46f, .08f, 0));
    }

    /// <summary>Draws an arrow that points to the right.</summary>
    static void DrawArrow(MeshBuilder mesh)
    {
        Vector2[] arrow =
            [new(-.6f, -.15f), new(0, -.15f), new(0, -.45f), new(.62f, 0), new(0, .45f), new(0, .15f), new(-.6f, .15f)];
        mesh.AddExtruded(mesh.RoundedOutline(radius: .07f, arrow), thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Draws a board of a signpost, with a tip on the right.</summary>
    static void DrawBoard(MeshBuilder mesh)
    {
        Vector2[] board = [new(-.5f, -.3f), new(1.3f, -.3f), new(1.75f, 0), new(1.3f, .3f), new(-.5f, .3f)];
        mesh.AddExtruded(mesh.RoundedOutline(radius: .1f, board), thickness: .18f, edgeRadius: .07f);
    }
}
