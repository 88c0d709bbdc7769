namespace Toybox.Toys.Scenery;

/// <summary>3D model of a volcano with a glowing crater and streams of lava.</summary>
sealed class Volcano(float width, float height)
{
    static readonly Paint lavaPaint = Palette.Carrot.Mix(Palette.Poppy, .35f).WithGlow(.9f, coloured: true);

    /// <summary>Lava streams on the slope. The end is the height of a stream's lower end, as a fraction of the volcano's height.</summary>
    static readonly (float Angle, float End, float Radius)[] lavaStreams =
        [(-96, .34f, .62f), (-52, .6f, .45f), (-140, .66f, .45f), (70, .4f, .55f), (170, .62f, .45f), (10, .68f, .42f)];

    readonly float rimRadius = width * .14f;

    /// <summary>Profile of the slope from the base to the rim of the crater, as radius and height in units.</summary>
    readonly Vector2[] slope = [new(width / 2, 0), new(width * .36f, height * .22f), new(width * .24f, height * .58f)];

    public void Draw(MeshBuilder mesh, Colour rock)
    {
        float craterFloor = height - .5f;
        mesh.Paint = rock.WithGloss(.2f);
        mesh.AddRevolved(segments: 30, edgeRadius: .25f,
            [.. slope, new(rimRadius + .2f, height), new(rimRadius - .1f, height), new(rimRadius * .7f, craterFloor), new(0, craterFloor)]);
        mesh.Paint = lavaPaint;
        mesh.DrawAt(new(0, height, 0), DrawCraterLava);
        foreach (var (angle, end, radius) in lavaStreams) DrawLavaStream(mesh, angle, end, radius);
    }

    /// <summary>Draws the lava inside the crater and on its rim.</summary>
    void DrawCraterLava(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, -.42f, 0), segments: 20,
            Outline.SmoothOpen(new(rimRadius, 0), new(rimRadius * .7f, .16f), new(0, .2f)));
        mesh.AddRevolved(segments: 28, edgeRadius: .14f,
            new(rimRadius - .12f, -.3f), new(rimRadius + .42f, -.42f), new(rimRadius + .32f, .12f), new(rimRadius - .12f, .1f));
    }

    /// <summary>Draws a lava stream that runs down from the crater rim and widens towards its lower end.</summary>
    /// <param name="end">Height of the lower end, as a fraction of the volcano's height.</param>
    void DrawLavaStream(MeshBuilder mesh, float angle, float end, float radius)
    {
        const float Start = .95f;
        // Distance between the centre line of the stream and the surface of the slope, relative to the radius.
        const float Depth = .62f;
        var direction = Angle.Direction(angle);
        mesh.AddTube(segments: 12, t => radius * (.85f + .3f * t * t),
            GetPoint(Start), GetPoint(float.Lerp(Start, end, .5f)), GetPoint(end));

        // Returns a point on the centre line of the lava stream.
        Vector3 GetPoint(float relativeHeight)
        {
            float y = height * relativeHeight;
            float distance = GetSlopeRadius(y) - radius * Depth;
            return new(distance * direction.X, y, distance * direction.Y);
        }
    }

    float GetSlopeRadius(float y)
    {
        Vector2[] points = [.. slope, new(rimRadius + .15f, height)];
        int upper = Array.FindIndex(points, 1, point => y <= point.Y);
        var (from, to) = (points[upper - 1], points[upper]);
        return float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y));
    }
}
