namespace Mobbi;

/// <summary>
/// Celebration animation for a complete row of collectables: they fly out of the row, grow, move in a wave or a rotating circle, and
/// disappear one by one.
/// </summary>
sealed class CollectableCelebration(CollectableObject rewardSystem)
{
    /// <summary>Interval at which the collected rewards leave their row, in seconds.</summary>
    const float FollowerInterval = .3f;

    /// <summary>Delay between consecutive rewards as they start their wave motion, in seconds.</summary>
    const float WaveInterval = .15f;

    /// <summary>Delay before the circle of collected rewards starts to rotate, in seconds.</summary>
    const float CelebrationDelay = .5f;

    const float DanceSeconds = 5;

    /// <summary>Duration of a reward's flight from its slot to its point in the line or circle, in seconds.</summary>
    const float FlightSeconds = .5f;

    const float DisappearSeconds = .6f;

    /// <summary>Time in which a reward grows in its slot when it returns there, in seconds.</summary>
    const float ReturnSeconds = .3f;

    /// <summary>Minimum number of collected rewards for a circle. Fewer rewards form a line.</summary>
    const int MinCircleCount = 5;

    Transform? centrePoint;
    int objectsEndedCount;

    /// <summary>
    /// Whether the celebration is in progress: from the completion of the row of rewards until the first reward disappears.
    /// </summary>
    public bool IsCelebrating { get; private set; }

    Collectables Collectables => rewardSystem.collectables;

    int Count => rewardSystem.collectableAmount;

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
        rewardSystem.RaiseCelebration();
        bool wasResetByListener = !IsCelebrating;
        if (wasResetByListener) return;
        rewardSystem.RunUntilReset(Celebrate());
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
        while (!rewardSystem.isActiveScene) yield return Wait.NextFrame;
        var canvas = Collectables.CollectableObjectCanvas;
        var centre = canvas.AddChild("Center Point").Transform;
        centrePoint = centre;
        bool isCircle = Count >= MinCircleCount;
        var points = isCircle
            ? RewardCircle.GenerateCircularPositions(centre, Count, canvas.Require<UiRect>())
            : RewardWave.GenerateLinearWavePositions(centre, Count);
        for (int i = 0; i < points.Length; i++)
        {
            rewardSystem.RunUntilReset(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(FollowerInterval);
        }
        yield return Wait.For(isCircle ? StartCircle(centre) : StartWave(points));
        yield return Wait.For(Dance());
    }

    IEnumerator<Wait> StartCircle(Transform centre)
    {
        yield return Wait.Seconds(CelebrationDelay);
        rewardSystem.RunUntilReset(RewardCircle.RotateCircularFormation(centre, this));
    }

    IEnumerator<Wait> StartWave(Transform[] points)
    {
        for (int i = 0; i < points.Length; i++)
        {
            rewardSystem.RunUntilReset(RewardWave.LinearWaveLoop(points[i], Collectables.CollectedObjects[i], this));
            yield return Wait.Seconds(WaveInterval);
        }
    }

    // Coroutine that lets the rewards move for a while. They disappear afterwards.
    IEnumerator<Wait> Dance()
    {
        rewardSystem.RunUntilReset(CelebrationCompleteCheck());
        yield return Wait.Seconds(DanceSeconds);
        IsCelebrating = false;
    }

    IEnumerator<Wait> FollowPositionCelebration(int index, Transform point)
    {
        var reward = Collectables.CollectedObjects[index];
        var particles = Collectables.CollectedObjectsParticles[index];
        particles.Object.IsActive = true;
        particles.Rate = 2;
        yield return Fly(reward, point.Position);
        while (IsCelebrating)
        {
            reward.Position = point.Position;
            yield return Wait.NextFrame;
        }
        if (rewardSystem.isActiveScene) yield return Wait.For(CollectableDisappear(index));
        else rewardSystem.CompleteCelebration();
    }

    Wait Fly(Transform reward, Vector3 endPosition)
    {
        Vector3 startPosition = reward.Position;
        Vector3 startScale = reward.LocalScale;
        Vector3 endScale = new(FinalScale);
        return Wait.Over(FlightSeconds, t =>
        {
            reward.Position = Vector3.Lerp(startPosition, endPosition, t);
            reward.LocalScale = Vector3.Lerp(startScale, endScale, t);
        });
    }

    IEnumerator<Wait> CollectableDisappear(int index)
    {
        var reward = Collectables.CollectedObjects[index];
        if (index > 0) yield return Wait.Seconds(index * FollowerInterval);
        float startScale = reward.LocalScale.X;
        Collectables.CollectedObjectsParticles[index].Rate = 0;
        rewardSystem.RaiseDisappearance();
        yield return Wait.Over(DisappearSeconds, t => reward.LocalScale = new(startScale * Collectables.DisappearCurve.Evaluate(t)));
        objectsEndedCount++;
        if (!rewardSystem.loopedCollectableExperience) CollectableRemain(reward);
    }

    // Shows the collected reward in its slot again. The coroutine runs on the reward component, so that it continues after the celebration.
    void CollectableRemain(Transform reward)
    {
        reward.LocalPosition = default;
        reward.LocalRotation = Quaternion.Identity;
        reward.Object.IsActive = true;
        rewardSystem.Over(ReturnSeconds, t => reward.LocalScale = new(t));
    }

    IEnumerator<Wait> CelebrationCompleteCheck()
    {
        while (rewardSystem.isActiveScene && objectsEndedCount < Count) yield return Wait.NextFrame;
        if (rewardSystem.isActiveScene) rewardSystem.CompleteCelebration();
    }
}
