namespace Toybox.Toys.Tools;

/// <summary>3D model of a screw.</summary>
static class ScrewModel
{
    /// <summary>Draws a screw that stands on its tip.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] shaft = [new(0, 0), new(.03f, .04f), new(.11f, .22f), new(.11f, .62f), new(0, .62f)];
        Vector2[] head = [new(0, 0), new(.12f, 0), new(.26f, .08f), new(.24f, .17f), new(0, .2f)];
        mesh.SetPaint(colour).AddRevolved(segments: 18, edgeRadius: .02f, shaft);
        mesh.AddTube(radius: .035f, segments: 6, [.. Enumerable.Range(0, 26).Select(GetThreadPoint)]);
        mesh.AddRevolved(new(0, .62f, 0), segments: 20, edgeRadius: .04f, head);
        mesh.SetPaint(colour.Mix(Palette.Night, .5f)).AddBox(0, .81f, 0, size: new(.3f, .035f, .06f), edgeRadius: .012f, steps: 1);
    }

    // Returns a point on the spiral thread of the screw, which becomes narrower towards the tip.
    static Vector3 GetThreadPoint(int index)
    {
        bool isNearTip = index < 4;
        float angle = index * .9f;
        float scale = isNearTip ? .8f : 1;
        return new(.115f * MathF.Cos(angle) * scale, .2f + index * .016f, .115f * MathF.Sin(angle) * scale);
    }
}
