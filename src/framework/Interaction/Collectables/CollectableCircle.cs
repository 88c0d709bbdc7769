namespace Mobbi;

/// <summary>Circle formation of collectables during a celebration, which rotates like a Ferris wheel.</summary>
sealed class CollectableCircle(CollectableObject owner, Transform centre) : ICelebrationFormation
{
    /// <summary>Maximum radius of the circle, in world units.</summary>
    const float MaxRadius = 3.2f;

    /// <summary>Maximum radius of the circle, as a fraction of the distance from the centre of the canvas to its top edge.</summary>
    const float MaxRadiusFraction = .64f;

    /// <summary>Delay before the circle starts rotating, in seconds.</summary>
    const float RotationDelay = .5f;

    const float DegreesPerFrame = 2.5f;

    public Transform[] Points { get; } =
        GenerateCircularPositions(centre, owner.collectableAmount, owner.collectables.CollectableObjectCanvas.Require<UiRect>());

    public IEnumerator<Wait> StartMoving()
    {
        yield return Wait.Seconds(RotationDelay);
        owner.RunUntilReset(RotateCircularFormation());
    }

    // Adds points as children of the centre, evenly distributed around the circle.
    static Transform[] GenerateCircularPositions(Transform centre, int count, UiRect canvas)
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

    IEnumerator<Wait> RotateCircularFormation()
    {
        while (owner.IsCelebrating)
        {
            centre.RotateInWorld(z: DegreesPerFrame);
            yield return Wait.NextFrame;
        }
    }
}
