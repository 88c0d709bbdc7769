namespace Toybox.Toys.Scenery;

/// <summary>3D models of road signs.</summary>
public static class RoadSigns
{
    /// <summary>Draws a road sign: a post with the given plate.</summary>
    public static void DrawSign(MeshBuilder mesh, Action<MeshBuilder> drawPlate)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14, edgeRadius: .05f,
            new(0, 0), new(.32f, 0), new(.26f, .16f), new(.1f, .25f), new(.1f, 2.6f), new(0, 2.6f));
        using (mesh.PushTransform(0, 2.9f, -.16f)) drawPlate(mesh);
    }

    /// <summary>Adds an octagonal stop sign with a raised hand to the mesh.</summary>
    public static void DrawStopPlate(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(CreateOctagon(mesh, .95f, cornerRadius: .08f), thickness: .14f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(CreateOctagon(mesh, .84f, cornerRadius: .07f), thickness: .2f, edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, -.05f, -.12f)) DrawHand(mesh);
    }

    /// <summary>Adds a round road sign with an arrow to the mesh.</summary>
    /// <param name="angle">Direction of the arrow in degrees, anticlockwise from the right.</param>
    public static void DrawArrowPlate(MeshBuilder mesh, Colour colour, float angle)
    {
        mesh.Paint = colour;
        mesh.AddExtruded(Outline.Circle(default, radius: .95f, mesh.GetStepCount(28, min: 12)), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, 0, -.1f), roll: angle)) DrawArrow(mesh);
    }

    static Outline CreateOctagon(MeshBuilder mesh, float radius, float cornerRadius) =>
        mesh.RoundedOutline(cornerRadius, [.. Angle.Directions(8, startAngle: 22.5f).Select(direction => direction * radius)]);

    /// <summary>Draws the raised hand of a stop sign: the palm, four fingers, and the thumb on the right.</summary>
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

    /// <summary>Draws the arrow of a road sign, pointing to the right.</summary>
    static void DrawArrow(MeshBuilder mesh)
    {
        Vector2[] arrow =
            [new(-.6f, -.15f), new(0, -.15f), new(0, -.45f), new(.62f, 0), new(0, .45f), new(0, .15f), new(-.6f, .15f)];
        mesh.AddExtruded(mesh.RoundedOutline(radius: .07f, arrow), thickness: .1f, edgeRadius: .04f);
    }
}
