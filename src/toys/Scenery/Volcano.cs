namespace Toybox.Toys.Scenery;

/// <summary>Model of a volcano with a glowing crater and streams of lava.</summary>
sealed class Volcano(float width, float height)
{
    static readonly Paint lavaPaint = Palette.Carrot.Mix(Palette.Poppy, .35f).WithGlow(.9f, coloured: true);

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
        DrawLavaStream(mesh, angle: -96, end: .34f, radius: .62f);
        DrawLavaStream(mesh, angle: -52, end: .6f, radius: .45f);
        DrawLavaStream(mesh, angle: -140, end: .66f, radius: .45f);
        DrawLavaStream(mesh, angle: 70, end: .4f, radius: .55f);
        DrawLavaStream(mesh, angle: 170, end: .62f, radius: .45f);
        DrawLavaStream(mesh, angle: 10, end: .68f, radius: .42f);
    }

    /// <summary>Draws the lava inside the crater and on its rim.</summary>
    void DrawCraterLava(MeshBuilder mesh)
    {
        mesh.AddRevolved(new(0, -.42f, 0), segments: 20,
            Outline.SmoothOpen(new(rimRadius, 0), new(rimRadius * .7f, .16f), new(0, .2f)));
        mesh.AddRevolved(segments: 28, edgeRadius: .14f,
            new(rimRadius - .12f, -.3f), new(rimRadius + .42f, -.42f), new(rimRadius + .32f, .12f), new(rimRadius - .12f, .1f));
    }

    /// <summary>Draws a stream of lava that runs down from the rim of the crater, and becomes wider towards its lower end.</summary>
    /// <param name="end">Height of the lower end, as a fraction of the volcano's height.</param>
    void DrawLavaStream(MeshBuilder mesh, float angle, float end, float radius)
    {
        const float Start = .95f;
        var direction = Angle.Direction(angle);
        mesh.AddTube(segments: 12, t => radius * (.85f + .3f * t * t),
            GetPoint(Start), GetPoint(float.Lerp(Start, end, .5f)), GetPoint(end));

        // Returns a point on the centre line of the lava stream, which is partly below the surface of the slope.
        Vector3 GetPoint(float relativeHeight)
        {
            float y = height * relativeHeight;
            float distance = GetSlopeRadius(y) - radius * .62f;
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
