namespace Mobbi.FamilyCamping;

/// <summary>Makes a kid run across the pitch of the ball game, towards the beach ball or away from other characters.</summary>
sealed class BallGameRun(CampingFunChild child)
{
    const float RunningSpeed = 1.5f;

    /// <summary>Minimum distance that a kid keeps from other characters in the ball game, in units.</summary>
    const float PersonalSpace = .8f;

    readonly PitchSteering steering = new(child.agent, child.ballGameSpot, child.runningDepth, child.maxXDrag);

    Coroutine? running;

    /// <summary>Whether the kid is running towards or away from something.</summary>
    public bool IsRunning => running is { IsRunning: true };

    /// <summary>Makes the kid run towards an object.</summary>
    /// <param name="condition">Returns whether the kid should keep running.</param>
    /// <param name="onSuccess">Called when the kid has reached the object.</param>
    public void Seek(Transform target, float withinDistance, Func<bool> condition, Action onSuccess) =>
        running = child.RunCoroutine(SeekObject(target, withinDistance, condition, onSuccess));

    /// <summary>Makes the kid run away from another character for a moment.</summary>
    public void Flee(Transform threat) => running = child.RunCoroutine(FleeFromObject(threat, duration: 1));

    /// <summary>Ends the current run.</summary>
    public void Stop() => running?.Stop();

    IEnumerator<Wait> SeekObject(Transform toSeek, float withinDistance, Func<bool> condition, Action onSuccess)
    {
        child.Motions.Stop();
        steering.Seek(toSeek);
        child.SetTemporaryObjectOfInterest(toSeek, timeOut: 10, overrideCurrent: true);
        try
        {
            while (condition() && !IsWithinReach() && !steering.IsStuckAtEdge(toSeek.Position))
            {
                Step();
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            child.ObjectOfInterest = null;
            StandStill();
        }
        if (condition() && IsWithinReach()) onSuccess();
        else if (!child.IsInHoldingPose) child.TurnToCamera();

        bool IsWithinReach() => Vector3.Distance(child.Transform.Position, toSeek.Position) <= withinDistance;
    }

    IEnumerator<Wait> FleeFromObject(Transform threat, float duration)
    {
        child.Motions.Stop();
        steering.Flee(threat);
        try
        {
            yield return child.Over(duration, _ => Step());
        }
        finally
        {
            StandStill();
        }
        // Two children that flee to the same end of the pitch still overlap there.
        bool isClear = child.IsVisible && Vector3.Distance(child.Transform.Position, threat.Position) > PersonalSpace;
        if (isClear) child.TurnToCamera();
        else Seek(child.ballGameSpot, withinDistance: .5f, condition: static () => true, child.TurnToCamera);
    }

    // Moves the child by one frame of its walk.
    void Step()
    {
        child.CurrentWalkSpeed = RunningSpeed;
        steering.Step();
    }

    void StandStill()
    {
        steering.Stop();
        child.CurrentWalkSpeed = 0;
        child.ResetNeckRotations();
    }
}
