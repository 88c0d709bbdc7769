namespace Mobbi;

/// <summary>How it turns to somebody: with a little hop, and not quite all the way, which looks friendlier.</summary>
public partial class Human
{
    /// <summary>Degrees that it may be turned away before it minds.</summary>
    const float MindsFrom = 45;

    /// <summary>Seconds until the hop has left the ground, and in the air.</summary>
    const float Crouch = .25f, TurnTime = .3f;

    /// <summary>Turns to the viewer when it has been put down.</summary>
    public bool autoTurnToCamera = true;

    /// <summary>Seconds until it does.</summary>
    public float turnToCamDelay = 1;

    protected readonly RunToken waitForIdleCoroutineID = new(), delayedTurnToCameraID = new();

    public virtual void TurnToCamera()
    {
        if (Camera.Main is { } eye) TurnTo(eye.Transform);
    }

    public virtual void TurnTo(Transform targetTransform)
    {
        if (IsTurnedAwayFrom(targetTransform)) Run(Turn(targetTransform, null));
    }

    /// <param name="callback">Called when it is turned, also if it was so already, but not if it walks off or is picked up first.</param>
    public virtual void TurnTo(Transform targetTransform, Action? callback)
    {
        if (IsTurnedAwayFrom(targetTransform)) Run(Turn(targetTransform, callback));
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

    bool IsTurnedAwayFrom(Transform target) =>
        Angle.Between(Transform.Forward with { Y = 0 }, target.Position.With(y: 0) - Transform.Position.With(y: 0)) > MindsFrom;

    IEnumerator<Wait> Turn(Transform target, Action? callback)
    {
        var (from, way) = (Transform.Rotation, target.Position - Transform.Position);
        var to = Angle.LookAlong((way with { Y = 0 }).Unit() + (way.X >= 0 ? Vector3.UnitX : -Vector3.UnitX));
        animator?.SetTrigger(jumpHash);
        ResetTrigger(jumpHash, .15f);
        yield return Wait.Seconds(Crouch);
        bool Stands() => currentWalkSpeed == 0 && !isDragged;
        for (float time = 0; time < TurnTime && Stands(); time += Time.Delta)
        {
            Transform.Rotation = Blend.Between(from, to, time / TurnTime);
            ResetNeckRotations();
            yield return Wait.Frame;
        }
        if (!Stands()) yield break;
        Transform.Rotation = to;
        callback?.Invoke();
    }

    IEnumerator<Wait> TurnToCameraLater()
    {
        var run = delayedTurnToCameraID.Next();
        yield return Wait.Seconds(turnToCamDelay);
        if (run.IsNewest && IsIdle() && !isInAir && !SnapPeg.IsAlive() && !isDragged) TurnToCamera();
    }
}
