namespace Toybox.Toys.Animals;

/// <summary>Right wing of a bat or dragon: a membrane with a scalloped edge, stretched between fingers. Extends along the x axis.</summary>
sealed class MembraneWing(float size, Colour skin, Colour bones)
{
    static readonly Vector2 wrist = new(.34f, .5f);
    static readonly Vector2[] fingertips = [new(1.12f, .44f), new(1.0f, .02f), new(.7f, -.26f), new(.3f, -.34f)];

    public void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(default, scale: size);
        mesh.Paint = skin.WithGloss(.35f);
        mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, [.. GetOutline()]), thickness: .09f, edgeRadius: .035f);
        mesh.Paint = bones.WithGloss(.35f);
        mesh.AddTube(radius: .07f, segments: 6, new(0, -.04f, 0), new(.14f, .3f, 0), new(wrist, 0));
        // Skip the last fingertip: it is the point where the wing meets the body, and has no finger.
        foreach (var tip in fingertips[..^1])
            mesh.AddTaperedTube(startRadius: .06f, endRadius: .025f, segments: 6, new(wrist, 0), new(tip * .97f, 0));
    }

    static IEnumerable<Vector2> GetOutline()
    {
        Vector2[] frontEdge = [new(0, -.12f), new(0, .1f), wrist, fingertips[0]];
        var backEdge = fingertips.Zip(fingertips[1..], GetScallop).SelectMany(scallop => scallop);
        return frontEdge.Concat(backEdge);
    }

    // Returns the points of the wing's edge between two fingertips, where the membrane curves inward.
    static Vector2[] GetScallop(Vector2 firstTip, Vector2 secondTip)
    {
        const float Depth = .24f;
        Vector2 centre = (firstTip + secondTip) / 2;
        Vector2 deepestPoint = centre + (wrist * .7f - centre) * Depth;
        return [GetEdgePoint(firstTip), GetEdgePoint(secondTip), secondTip];

        // Returns a point of the scallop near its deepest point, which rounds the edge.
        Vector2 GetEdgePoint(Vector2 tip) => Vector2.Lerp(Vector2.Lerp(tip, deepestPoint, .6f), deepestPoint, .4f);
    }
}
