namespace Mobbi;

/// <summary>
/// Celebration of a complete row of collectables: they fly out of the row, grow, move in a wave or a rotating circle, and disappear one by
/// one.
/// </summary>
sealed class CollectableCelebration(CollectableObject owner)
{
    /// <summary>Delay between one collectable and the next when they leave the row or disappear, in seconds.</summary>
    const float FollowerInterval = .3f;

    const float DanceSeconds = 5;

    const float MaxScale = 5.861111f;
    const float ScaleLossPerCollectable = 4 / 9f;

    /// <summary>Minimum number of collectables for a circle formation. Fewer form a line that moves in a wave.</summary>
    const int MinCircleCount = 5;

    Transform? centrePoint;
    int objectsEndedCount;

    /// <summary>Whether the celebration is in progress: from completing the row of collectables until the first one disappears.</summary>
    public bool IsCelebrating { get; private set; }

    int Count => owner.collectableAmount;

    bool HaveAllDisappeared => objectsEndedCount >= Count;

    // Scale of the collectables during the celebration. The more collectables, the smaller they are.
    float FinalScale => MaxScale - Count * ScaleLossPerCollectable;

    public void Start()
    {
        objectsEndedCount = 0;
        IsCelebrating = true;
        owner.RaiseCelebration();
        bool wasResetByListener = !IsCelebrating;
        if (wasResetByListener) return;
        owner.RunUntilReset(Celebrate());
    }

    /// <summary>Ends the celebration of a complete row. Does not stop its coroutines, which is up to the caller.</summary>
    public void End()
    {
        IsCelebrating = false;
        centrePoint.AliveOrNull()?.Object.Destroy();
    }

    // Coroutine of the celebration, until the collectables start to disappear.
    IEnumerator<Wait> Celebrate()
    {
        yield return Wait.Seconds(FollowerInterval);
        while (!owner.isActiveScene) yield return Wait.NextFrame;
        centrePoint = owner.collectables.CollectableObjectCanvas.AddChild("Center Point").Transform;
        ICelebrationFormation formation = Count >= MinCircleCount
            ? new CollectableCircle(owner, centrePoint)
            : new CollectableWave(owner, centrePoint);
        yield return Wait.For(LeaveRow(formation.Points));
        yield return Wait.For(formation.StartMoving());
        yield return Wait.For(Dance());
    }

    // Coroutine that sends the collectables to their points, one after the other.
    IEnumerator<Wait> LeaveRow(Transform[] points)
    {
        for (int i = 0; i < points.Length; i++)
        {
            owner.RunUntilReset(FollowPositionCelebration(i, points[i]));
            yield return Wait.Seconds(FollowerInterval);
        }
    }

    // Coroutine that lets the collectables move in their formation for a while, until they disappear.
    IEnumerator<Wait> Dance()
    {
        owner.RunUntilReset(CelebrationCompleteCheck());
        yield return Wait.Seconds(DanceSeconds);
        IsCelebrating = false;
    }

    IEnumerator<Wait> CelebrationCompleteCheck()
    {
        while (owner.isActiveScene && !HaveAllDisappeared) yield return Wait.NextFrame;
        if (owner.isActiveScene) owner.CompleteCelebration();
    }

    // Coroutine that moves a collectable with its point until the end of the celebration. Then the collectable disappears.
    IEnumerator<Wait> FollowPositionCelebration(int index, Transform point)
    {
        var collectable = new CelebratingCollectable(owner, index);
        yield return collectable.FlyTo(point.Position, FinalScale);
        while (IsCelebrating)
        {
            collectable.Follow(point);
            yield return Wait.NextFrame;
        }
        if (!owner.isActiveScene)
        {
            owner.CompleteCelebration();
            yield break;
        }
        if (index > 0) yield return Wait.Seconds(index * FollowerInterval);
        yield return collectable.CollectableDisappear();
        objectsEndedCount++;
        if (!owner.loopedCollectableExperience) collectable.CollectableRemain();
    }
}
