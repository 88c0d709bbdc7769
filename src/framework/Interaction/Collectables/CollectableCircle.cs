namespace Mobbi;

/// <summary>Circular arrangement of collectables during a celebration. The circle rotates like a Ferris wheel.</summary>
static class CollectableCircle
{
    /// <summary>Maximum radius of the circle, in world units.</summary>
    const float MaxRadius = 3.2f;

    /// <summary>Maximum radius of the circle, as a fraction of the distance from the centre of the canvas to its upper edge.</summary>
    const float MaxRadiusFraction = .64f;

    const float DegreesPerFrame = 2.5f;

    /// <summary>Adds target points for the collectables as children of the centre, evenly distributed around the circle.</summary>
    public static Transform[] GenerateCircularPositions(Transform centre, int count, UiRect canvas)
    {
        var upperEdge = centre.PointToWorld(new(0, canvas.Area.Max.Y, 0));
        float radius = MathF.Min(MaxRadius, MaxRadiusFraction * Vector3.Distance(centre.Position, upperEdge));
        var top = centre.Position + new Vector3(0, radius, 0);
        float degreesBetweenPoints = 360f / count;
        var points = new Transform[count];
        for (int i = 0; i < count; i++)
        {
            points[i] = centre.Object.AddChild($"Center Point {i}").Transform;
            points[i].Position = top;
            // Rotates the existing points, so that each new point can be added at the top.
            centre.RotateInWorld(z: degreesBetweenPoints);
        }
        return points;
    }

    /// <summary>Coroutine that rotates the circle until the celebration ends.</summary>
    public static IEnumerator<Wait> RotateCircularFormation(Transform centre, CollectableCelebration celebration)
    {
        while (celebration.IsCelebrating)
        {
            centre.RotateInWorld(z: DegreesPerFrame);
            yield return Wait.NextFrame;
        }
    }
}
