namespace Mobbi;

/// <summary>
/// Celebration animation for a complete row of collectables: they fly out of the row, grow, move in a wave or a rotating circle, and
/// disappear one by one.
/// </summary>
sealed class CollectableCelebration(CollectableObject row)
{
    /// <summary>Interval at which the collected rewards leave their row, in seconds.</summary>
    const float FollowerInterval = .3f;

    /// <summary>Delay between consecutive rewards as they start their wave motion, in seconds.</summary>
    const float WaveInterval = .15f;

    /// <summary>Delay before the circle of collected rewards starts to rotate, in seconds.</summary>
    const float CelebrationDelay = .5f;

    const float DanceSeconds = 5;

    /// <summary>Minimum number of collected rewards for a circle. Fewer rewards form a line.</summary>
    const int MinCircleCount = 5;

    /// <summary>Distance between two rewards in the line, in canvas units.</summary>
    const float LineSpacing = 500;

    /// <summary>Height of the line of rewards above the centre of the canvas, in canvas units.</summary>
    const float LineHeight = 115;

    /// <summary>Amplitude of the wave in which the rewards move, in world units.</summary>
    const float WaveHeight = .85f;

    /// <summary>Period of the rewards' wave motion, in seconds.</summary>
    const float WaveSeconds = 1.75f;

    /// <summary>Radius of the circle of rewards, in world units.</summary>
    const float CircleRadius = 3.2f;

    /// <summary>Rotation of the circle of rewards per frame, in degrees.</summary>
    const float CircleStep = 2.5f;

    /// <summary>
    /// Maximum radius of the circle of rewards, as a fraction of the distance from the centre of the canvas to its upper edge.
    /// </summary>
    const float MaxRadiusFraction = .64f;

    Transform? centrePoint;
    int objectsEndedCount;

    /// <summary>
    /// Whether the celebration is in progress: from the completion of the row of rewards until the first reward disappears.
    /// </summary>
    public bool IsCelebrating { get; private set; }

    Collectables Collectables => row.collectables;

    int Count => row.collectableAmount;

    // Scale of the rewards during the celebration. The more rewards, the smaller they are.
    float FinalScale
    {
        get
        {
            const float ReferenceCount = 2.5f;
            const float ReferenceScale = 4.75f;
            const float RewardsPerScaleUnit = 2.25f;
            return ReferenceScale - (Count - ReferenceCount) / RewardsPerScaleUnit;
        }
    }

    public void StartCelebration()
    {
        objectsEndedCount = 0;
        IsCelebrating = true;
        row.RaiseCelebration();
        // A listener may have reset the row.
        bool wasReset = !IsCelebrating;
        if (!wasReset) row.RunUntilReset(Count >= MinCircleCount ? GenerateCircularPositions() : GenerateLinearWavePositions());
    }

    /// <summary>Ends the celebration for a complete row of rewards. The caller stops its coroutines.</summary>
    public void EndCelebration()
    {
        IsCelebrating = false;
        centrePoint.AliveOrNull()?.Object.Destroy();
    }

    IEnumerator<Wait> GenerateLinearWavePositions()
    {
        yield return Wait.Seconds(FollowerInterval);
        while (!row.isActiveScene) yield return Wait.NextFrame;
        var points = AddLinePoints(AddCentrePoint());
        for (int i = 0; i < points.Length; i++)
        {
            row.RunUntilReset(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(FollowerInterval);
        }
        for (int i = 0; i < points.Length; i++)
        {
            row.RunUntilReset(LinearWaveLoop(Collectables.CollectedObjects[i], points[i]));
            yield return Wait.Seconds(WaveInterval);
        }
        yield return Wait.For(EndDanceLater());
    }

    IEnumerator<Wait> GenerateCircularPositions()
    {
        yield return Wait.Seconds(FollowerInterval);
        while (!row.isActiveScene) yield return Wait.NextFrame;
        var centre = AddCentrePoint();
        var points = AddCirclePoints(centre);
        for (int i = 0; i < points.Length; i++)
        {
            row.RunUntilReset(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(FollowerInterval);
        }
        yield return Wait.Seconds(CelebrationDelay);
        row.RunUntilReset(RotateCircularFormation(centre));
        yield return Wait.For(EndDanceLater());
    }

    Transform AddCentrePoint()
    {
        centrePoint = Collectables.CollectableObjectCanvas.AddChild("Center Point").Transform;
        return centrePoint;
    }

    // Adds one point for each reward, side by side.
    Transform[] AddLinePoints(Transform centre)
    {
        var points = new Transform[Count];
        for (int i = 0; i < points.Length; i++)
        {
            float x = LineSpacing * (i - (points.Length - 1) / 2f);
            points[i] = centre.Object.AddChild("Wave Point", new(x, LineHeight, 0)).Transform;
        }
        return points;
    }

    // Adds one point for each reward: places it at the top of the circle, and then rotates the circle for the next point.
    Transform[] AddCirclePoints(Transform centre)
    {
        var edge = centre.PointToWorld(new(0, Collectables.CollectableObjectCanvas.Require<UiRect>().Area.Max.Y, 0));
        float radius = MathF.Min(CircleRadius, MaxRadiusFraction * Vector3.Distance(centre.Position, edge));
        var points = new Transform[Count];
        for (int i = 0; i < points.Length; i++) points[i] = AddPointAndTurn($"Center Point {i}");
        return points;

        Transform AddPointAndTurn(string name)
        {
            var point = centre.Object.AddChild(name).Transform;
            point.Position = centre.Position + new Vector3(0, radius, 0);
            centre.RotateInWorld(z: 360f / points.Length);
            return point;
        }
    }

    // Coroutine that ends the celebration after its duration. The rewards then disappear.
    IEnumerator<Wait> EndDanceLater()
    {
        row.RunUntilReset(CelebrationCompleteCheck());
        yield return Wait.Seconds(DanceSeconds);
        IsCelebrating = false;
    }

    IEnumerator<Wait> FollowPositionCelebration(int index, Transform point)
    {
        var icon = Collectables.CollectedObjects[index];
        var particles = Collectables.CollectedObjectsParticles[index];
        Vector3 startPosition = icon.Position;
        Vector3 endPosition = point.Position;
        Vector3 startScale = icon.LocalScale;
        Vector3 endScale = new(FinalScale);
        particles.Object.IsActive = true;
        particles.Rate = 2;
        yield return Wait.Over(.5f, t =>
        {
            icon.Position = Vector3.Lerp(startPosition, endPosition, t);
            icon.LocalScale = Vector3.Lerp(startScale, endScale, t);
        });
        while (IsCelebrating)
        {
            icon.Position = point.Position;
            yield return Wait.NextFrame;
        }
        if (row.isActiveScene) yield return Wait.For(CollectableDisappear(index));
        else row.CompleteCelebration();
    }

    IEnumerator<Wait> LinearWaveLoop(Transform icon, Transform point)
    {
        var restPosition = point.Position;
        for (float time = 0; IsCelebrating; time += Time.Delta)
        {
            point.Position = restPosition + new Vector3(0, MathF.Sin(MathF.Tau * time / WaveSeconds) * WaveHeight, 0);
            yield return Wait.NextFrame;
        }
        var startPosition = icon.Position;
        yield return Wait.Over(.2f, t => icon.Position = Vector3.Lerp(startPosition, restPosition, t),
            asLongAs: () => icon.Object.IsActiveInHierarchy);
    }

    IEnumerator<Wait> RotateCircularFormation(Transform centre)
    {
        while (IsCelebrating)
        {
            centre.RotateInWorld(z: CircleStep);
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> CollectableDisappear(int index)
    {
        var icon = Collectables.CollectedObjects[index];
        if (index > 0) yield return Wait.Seconds(index * FollowerInterval);
        float startScale = icon.LocalScale.X;
        Collectables.CollectedObjectsParticles[index].Rate = 0;
        row.RaiseDisappearance();
        yield return Wait.Over(.6f, t => icon.LocalScale = new(startScale * Collectables.DisappearCurve.Evaluate(t)));
        objectsEndedCount++;
        if (!row.loopedCollectableExperience) CollectableRemain(icon);
    }

    // Shows the collected reward in its slot again. The coroutine runs on the row, so that it continues after the celebration.
    void CollectableRemain(Transform icon)
    {
        icon.LocalPosition = default;
        icon.LocalRotation = Quaternion.Identity;
        icon.Object.IsActive = true;
        row.Over(.3f, t => icon.LocalScale = new(t));
    }

    IEnumerator<Wait> CelebrationCompleteCheck()
    {
        while (row.isActiveScene && objectsEndedCount < Count) yield return Wait.NextFrame;
        if (row.isActiveScene) row.CompleteCelebration();
    }
}
