namespace Toybox;

/// <summary>Plays the clip of an animator state: advances its time, raises its animation events and applies it to a pose.</summary>
sealed class StatePlayback(Animator animator)
{
    /// <summary>Minimum walking speed. Below it, a model with a walk cycle counts as standing still.</summary>
    const float MinWalkSpeed = .1f;

    /// <summary>Progress of a clip at its last pose. At exactly 1, a loop would show its first pose again.</summary>
    const float ClipEnd = .9999f;

    // Temporary pose. It can be static, since animators are updated one after the other.
    static readonly Pose scratch = new();

    float time;
    float speed = 1;
    float motionScale = 1;

    /// <summary>Current animator state, or null if none is playing.</summary>
    public CompiledState? State { get; private set; }

    /// <summary>
    /// Progress of the clip: 0 at its start, 1 at its end. Keeps increasing after that, for example while the clip loops.
    /// </summary>
    public float Progress => State is null ? 0 : time / State.Clip.Length;

    public bool HasClipEnded => State is not null && time >= State.Clip.Length;

    /// <summary>Whether the clip has ended and its last pose has been held for <see cref="AnimatorState.HoldSeconds"/>.</summary>
    public bool HasHoldEnded
    {
        get
        {
            if (State is null || State.TimeParameter is not null || State.Clip.Loops) return false;
            float heldClipTime = State.Source.HoldSeconds * State.Source.Speed;
            return time >= State.Clip.Length + heldClipTime;
        }
    }

    public bool LeavesHeadFree
    {
        get
        {
            if (State?.Clip is not { } clip) return false;
            bool isStandingStill = speed < MinWalkSpeed;
            return clip.LeavesHeadFree || isStandingStill && clip.Gait is { IdleClip.LeavesHeadFree: true };
        }
    }

    /// <summary>Starts playing an animator state, or stops the current one if the new state is null.</summary>
    /// <param name="startProgress">Progress at which the clip starts, from 0 to 1.</param>
    public void Start(CompiledState? state, float startProgress)
    {
        State = state;
        time = startProgress * (state?.Clip.Length ?? 0);
        motionScale = state is null ? 1 : GetMotionScale(state.Source.FullMotionRadius);
    }

    /// <summary>Switches to another state with the same looping clip, without restarting the clip.</summary>
    public void ContinueAs(CompiledState state) => State = state;

    public void Advance(float seconds)
    {
        if (State is null) return;
        var clip = State.Clip;
        float[] parameters = animator.Parameters.Values;
        if (State.TimeParameter is { } timeParameter)
        {
            time = Math.Clamp(parameters[timeParameter], 0, 1) * clip.Length * ClipEnd;
            return;
        }
        speed = State.GetSpeed(parameters);
        float previousTime = time;
        float clipSpeed = clip.Gait?.GetPlaybackSpeed(clip, speed, animator.LegHeight) ?? speed;
        time += seconds * State.Source.Speed * clipSpeed;
        if (clip.Events.Count > 0 && speed > MinWalkSpeed) SendClipEvents(clip, previousTime);
    }

    /// <summary>Applies the clip at its current time to a rest pose.</summary>
    public void Apply(Pose pose)
    {
        if (State?.Clip is { Gait: { } gait } walk) gait.Apply(walk, pose, scratch, time, speed);
        else State?.Clip.Apply(pose, time);
        if (motionScale < 1) pose.ScaleMotion(motionScale);
    }

    // Returns the factor by which the clip's movement is scaled: 1 up to the given radius of the object, and less for larger objects.
    float GetMotionScale(float fullMotionRadius)
    {
        if (float.IsPositiveInfinity(fullMotionRadius) || animator.GetInChildren<Renderer>() is not { } renderer) return 1;
        float radius = renderer.Bounds.Radius;
        return radius > fullMotionRadius ? fullMotionRadius * fullMotionRadius / (radius * radius) : 1;
    }

    // Raises the animation events of the clip between its previous and its current time.
    void SendClipEvents(Clip clip, float previousTime)
    {
        float loopStart = clip.Loops ? MathF.Floor(previousTime / clip.Length) * clip.Length : 0;
        float from = previousTime - loopStart;
        float to = time - loopStart;
        for (int i = 0; i < clip.Events.Count; i++)
        {
            float eventTime = clip.Events[i].Time;
            bool isReachedInNextLoop = clip.Loops && IsReached(eventTime + clip.Length);
            if (IsReached(eventTime) || isReachedInNextLoop) animator.SendClipEvent(clip.Events[i]);
        }

        bool IsReached(float eventTime) => eventTime >= from && eventTime < to;
    }
}
