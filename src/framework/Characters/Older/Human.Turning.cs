namespace Mobbi;

/// <summary>How it turns to somebody: with a little hop, and not quite all the way, which looks friendlier.</summary>
public partial class Human
{
    /// <summary>Turns to the viewer when it has been put down.</summary>
    public bool autoTurnToCamera = true;

    /// <summary>Seconds until it does.</summary>
    public float turnToCamDelay = 1;

    /// <summary>Others run what it ends.</summary>
    protected readonly RunToken waitForIdleCoroutineID = new();

    protected Routine? delayedTurnToCameraID;

    public virtual void TurnToCamera()
    {
        if (Camera.Main is { } eye) TurnTo(eye.Transform);
    }

    public virtual void TurnTo(Transform targetTransform)
    {
        if (IsTurnedAwayFrom(targetTransform.Position, turning)) Run(Turn(targetTransform, null));
    }

    /// <param name="callback">Called when it is turned, also if it was so already, but not if it walks off or is picked up first.</param>
    public virtual void TurnTo(Transform targetTransform, Action? callback)
    {
        if (IsTurnedAwayFrom(targetTransform.Position, turning)) Run(Turn(targetTransform, callback));
        else callback?.Invoke();
    }

    /// <summary>For others to run: calls back as soon as it stands. A newer one of these or a finger ends it without a word.</summary>
    public IEnumerator<Wait> WaitForIdleCoroutine(Action? callback)
    {
        var run = waitForIdleCoroutineID.Next();
        while (!IsIdle())
        {
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        callback?.Invoke();
    }

    IEnumerator<Wait> Turn(Transform target, Action? callback) => Turning(target.Position, turning, callback);

    void TurnToCameraLater() => After(ref delayedTurnToCameraID, turnToCamDelay, () =>
    {
        if (!IsBusy && !Motions.IsUnderWay && IsIdle() && !isInAir && Seat is null && !isDragged) TurnToCamera();
    });
}
