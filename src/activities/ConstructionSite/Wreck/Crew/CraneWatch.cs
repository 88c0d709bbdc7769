namespace Mobbi.ConstructionSite;

/// <summary>
/// Task of a builder who watches the crane while it is in use. At other times, he alternates between facing the crane and facing the
/// camera.
/// </summary>
sealed class CraneWatch(KeepOnWrecker builder)
{
    /// <summary>Probability that the builder turns to the camera first, instead of the crane.</summary>
    const float CameraFirstProbability = 1 / 3f;

    /// <summary>Object that the builder is facing, or null if he has not turned since he began to watch the crane.</summary>
    Transform? facedTarget;

    /// <summary>Object that the builder last turned to. If null, he chooses his next direction at random.</summary>
    Transform? prevTurnToTransform;

    /// <summary>Whether the builder is watching the crane.</summary>
    public bool IsActive { get; private set; }

    static WreckingCrane Crane => KeepOnWreckingActivityController.Instance.wreckingCrane;

    Transform CameraTransform => Camera.GetCameraOf(builder).Transform;

    /// <summary>Makes the builder choose at random between the crane and the camera when he next looks around.</summary>
    public void ForgetLastTurn() => prevTurnToTransform = null;

    /// <summary>Coroutine in which the builder watches the crane until another task begins.</summary>
    public IEnumerator<Wait> WaitModeCoroutine(CharacterTask task)
    {
        task.AllowsSteppingAside = true;
        float watchTime = GetWatchTime();
        facedTarget = null;
        IsActive = true;
        try
        {
            while (!builder.IsIdle()) yield return Wait.NextFrame;
            while (true)
            {
                yield return Wait.For(WatchWhileInUse(watchTime));
                TurnToCraneOrCamera();
                yield return Wait.Until(() => Crane.IsInUse, timeout: GameRandom.Range(3, 5f));
            }
        }
        finally { IsActive = false; }
    }

    /// <summary>
    /// Returns how long the builder keeps watching an idle crane, in seconds. The time varies between builders, so that they do not all
    /// turn away at once.
    /// </summary>
    float GetWatchTime()
    {
        const float MinSeconds = 3;
        const float Step = .1f;
        int index = Array.IndexOf(KeepOnWreckingActivityController.Instance.keepOnWreckers, builder);
        return MinSeconds + Step * (index % 4);
    }

    /// <summary>Coroutine in which the builder watches the crane until it has been idle for <paramref name="watchTime"/> seconds.</summary>
    IEnumerator<Wait> WatchWhileInUse(float watchTime)
    {
        double lastUse = double.NegativeInfinity;
        while (Crane.IsInUse || Time.Now - lastUse < watchTime)
        {
            TryFace(Crane.cabinTransform);
            builder.ObjectOfInterest = Crane.wreckingBall.Transform;
            if (Crane.IsInUse) lastUse = Time.Now;
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Turns the builder towards a target. Returns false if he already faces it.</summary>
    bool TryFace(Transform target)
    {
        if (facedTarget == target) return false;
        prevTurnToTransform = target;
        facedTarget = target;
        builder.TurnTo(target);
        return true;
    }

    void TurnToCraneOrCamera()
    {
        bool isFirstTurn = prevTurnToTransform is null;
        bool turnsToCamera = isFirstTurn ? GameRandom.Happens(CameraFirstProbability) : prevTurnToTransform != CameraTransform;
        if (turnsToCamera)
        {
            TryFace(CameraTransform);
            builder.SetTemporaryObjectOfInterest(CameraTransform, timeOut: 3, overrideCurrent: true);
        }
        else if (TryFace(Crane.cabinTransform)) builder.RunCoroutine(WaveAtCrane());
    }

    /// <summary>Coroutine in which the builder waves at the crane, and its operator waves back.</summary>
    IEnumerator<Wait> WaveAtCrane()
    {
        yield return Wait.Seconds(.25f);
        while (IsActive && !builder.IsIdle()) yield return Wait.NextFrame;
        if (!IsActive) yield break;
        builder.WaveAt(Crane.cabinTransform);
        yield return Wait.Seconds(.75f);
        if (IsActive) Crane.Operator?.WaveAt(builder.HeadTransform);
    }
}
