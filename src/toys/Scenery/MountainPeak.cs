namespace Toybox.Toys.Scenery;

/// <summary>Peak of a mountain model. The origin is at the centre of its base.</summary>
/// <param name="size">Size relative to the highest peak, from 0 to 1.</param>
/// <param name="mountainWidth">Width of the whole mountain, in units.</param>
/// <param name="mountainHeight">Height of the highest peak, in units.</param>
sealed class MountainPeak(float size, float mountainWidth, float mountainHeight)
{
    readonly float radius = mountainWidth * .36f * (.4f + .6f * size);
    readonly float height = mountainHeight * size;

    public void DrawRock(MeshBuilder mesh, Colour rock)
    {
        float[] relativeHeights = [0, .25f, .5f, .75f, .9f, .975f, 1];
        mesh.Paint = rock.WithGloss(.2f);
        mesh.AddRevolved(segments: 26, Outline.SmoothOpen([.. relativeHeights.Select(GetSlopePoint)]));
    }

    /// <summary>Draws the snowcap of the peak. Its irregular lower edge runs further down the slope in several places.</summary>
    public void DrawSnow(MeshBuilder mesh)
    {
        const int TongueCount = 9;
        mesh.Paint = SnowAndIce.SnowPaint;
        DrawSnowCap(mesh);
        for (int i = 0; i < TongueCount; i++)
        {
            var direction = Angle.Direction(i * 360f / TongueCount + 12);
            float end = i % 2 == 0 ? .56f : .62f;
            mesh.AddTube(segments: 7, t => (.3f - .1f * t) * height / 7, GetSurfacePoint(direction, .69f), GetSurfacePoint(direction, end));
        }
    }

    void DrawSnowCap(MeshBuilder mesh)
    {
        float thickness = .07f * size;
        mesh.AddRevolved(segments: 26, Outline.SmoothOpen(
            GetSlopePoint(.66f),
            GetSlopePoint(.66f) + new Vector2(thickness * 2, .02f),
            GetSlopePoint(.8f) + new Vector2(thickness * 1.4f, 0),
            GetSlopePoint(.9f) + new Vector2(thickness * 1.2f, 0),
            GetSlopePoint(.975f) + new Vector2(thickness, thickness),
            new(0, height + thickness)));
    }

    /// <summary>Returns a point slightly below the surface of the peak.</summary>
    /// <param name="direction">Horizontal direction from the centre of the peak.</param>
    /// <param name="relativeHeight">Height as a fraction of the peak's height.</param>
    Vector3 GetSurfacePoint(Vector2 direction, float relativeHeight)
    {
        var point = GetSlopePoint(relativeHeight);
        float distance = point.X - .02f;
        return direction.AtRadius(distance, point.Y);
    }

    /// <summary>Returns a point on the profile of the slope at a relative height, as radius and height in units.</summary>
    Vector2 GetSlopePoint(float relativeHeight) => new(radius * MathF.Pow(1 - relativeHeight, .82f), height * relativeHeight);
}
