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
        if (!wasReset) row.RunUntilReset(Celebrate());
    }

    /// <summary>Ends the celebration for a complete row of rewards. The caller stops its coroutines.</summary>
    public void EndCelebration()
    {
        IsCelebrating = false;
        centrePoint.AliveOrNull()?.Object.Destroy();
    }

    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(FollowerInterval);
        while (!row.isActiveScene) yield return Wait.NextFrame;
        var canvas = Collectables.CollectableObjectCanvas;
        var centre = canvas.AddChild("Center Point").Transform;
        centrePoint = centre;
        bool isCircle = Count >= MinCircleCount;
        var points = isCircle
            ? RewardCircle.GenerateCircularPositions(centre, Count, canvas.Require<UiRect>())
            : RewardWave.GenerateLinearWavePositions(centre, Count);
        for (int i = 0; i < points.Length; i++)
        {
            row.RunUntilReset(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(FollowerInterval);
        }
        yield return Wait.For(isCircle ? StartCircle(centre) : StartWave(points));
        yield return Wait.For(EndDanceLater());
    }

    IEnumerator<Wait> StartCircle(Transform centre)
    {
        yield return Wait.Seconds(CelebrationDelay);
        row.RunUntilReset(RewardCircle.RotateCircularFormation(centre, this));
    }

    IEnumerator<Wait> StartWave(Transform[] points)
    {
        for (int i = 0; i < points.Length; i++)
        {
            row.RunUntilReset(RewardWave.LinearWaveLoop(points[i], Collectables.CollectedObjects[i], this));
            yield return Wait.Seconds(WaveInterval);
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
