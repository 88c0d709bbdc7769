namespace Toybox;

/// <summary>Plays one layer of an animator: selects the state, advances its time, and blends its pose into the pose of the model.</summary>
sealed class AnimatorPlayer(CompiledController.CompiledLayer layer)
{
    /// <summary>Speed parameter below which a walk cycle counts as standing still.</summary>
    const float MinWalkSpeed = .1f;

    /// <summary>Progress of the last pose in a clip. At a progress of 1, a loop would show its first pose again.</summary>
    const float ClipEnd = .9999f;

    const float DefaultBlendSeconds = .15f;

    // Temporary pose. It can be static, since animators are updated one after the other.
    static readonly Pose scratch = new();

    readonly Pose pose = new();
    readonly Pose previousPose = new();
    CompiledController.CompiledState? currentState;
    CompiledController.CompiledTransition? transition;
    float stateTime;
    float blendTime;
    float blendDuration;
    float speed = 1;
    float motionScale = 1;
    int startFrame;
    bool hasPose;

    public float Weight { get; set; } = layer.Source.Weight;

    public CompiledController.CompiledLayer Layer => layer;

    public AnimatorState? State => currentState?.State;

    public int StateHash => currentState?.Hash ?? 0;

    /// <summary>Progress of the current clip, which is 1 at its end. It continues above 1 while a clip loops.</summary>
    public float Progress => currentState is null ? 0 : stateTime / currentState.State.Clip.Length;

    public bool LeavesHeadFree
    {
        get
        {
            if (currentState?.State.Clip is not { } clip) return false;
            bool isStandingStill = speed < MinWalkSpeed;
            return clip.LeavesHeadFree || isStandingStill && clip.IdleClip is { LeavesHeadFree: true };
        }
    }

    public bool IsInTransition => blendTime < blendDuration;

    /// <summary>Transition that is currently being blended, or null if the change of state has none.</summary>
    public CompiledController.CompiledTransition? Transition => IsInTransition ? transition : null;

    bool HasClipEnded => currentState is not null && stateTime >= currentState.State.Clip.Length;

    /// <summary>Whether the current clip has ended, and its last pose has been held for long enough.</summary>
    bool HasHoldEnded
    {
        get
        {
            if (currentState is null || currentState.TimeParameterIndex >= 0 || currentState.State.Clip.Loops) return false;
            var state = currentState.State;
            return stateTime >= state.Clip.Length + state.HoldSeconds * state.Speed;
        }
    }

    /// <summary>
    /// Selects and starts the next state: transitions are checked first, then states with a trigger, then states that start automatically.
    /// </summary>
    /// <param name="haveParametersChanged">Whether a parameter has changed since the last call.</param>
    public void ChooseState(Animator animator, bool haveParametersChanged)
    {
        bool hasHoldEnded = HasHoldEnded;
        bool canExitAtEnd = HasClipEnded && currentState is { ExitsAtEnd: true };
        if (!haveParametersChanged && !hasHoldEnded && !canExitAtEnd) return;
        if (TryTakeTransition(animator)) return;
        if (haveParametersChanged && TryStartTriggeredState(animator)) return;
        if (hasHoldEnded || !MustContinue(animator)) StartAutomaticState(animator);
    }

    // Whether a state that was started by a trigger or by game code continues, regardless of the conditions of all automatic states.
    bool MustContinue(Animator animator) => currentState is { IsAutomatic: false }
        && !currentState.ExitCondition.HasBecomeTrue(animator.Values, animator.ChangedFrames, startFrame);

    bool TryTakeTransition(Animator animator)
    {
        if (FindTransition(animator.Values) is not { } found) return false;
        bool hasTrigger = found.TriggerIndex >= 0;
        if (hasTrigger) animator.Values[found.TriggerIndex] = 0;
        if (!IsAlreadyLooping(found.To)) Begin(animator, found.To, found, found.Transition.BlendSeconds, Animators.Frame);
        else if (hasTrigger) animator.RequestReevaluation();
        return true;
    }

    CompiledController.CompiledTransition? FindTransition(float[] values)
    {
        foreach (var candidate in layer.Transitions)
            if (CanTake(candidate, values)) return candidate;
        return null;
    }

    bool CanTake(CompiledController.CompiledTransition candidate, float[] values)
    {
        if (!candidate.IsActive) return false;
        bool leavesCurrentState = candidate.From is null || candidate.From == currentState;
        if (!leavesCurrentState || candidate.Transition.WaitsForClipEnd && !HasClipEnded) return false;
        bool isTriggered = candidate.TriggerIndex < 0 || values[candidate.TriggerIndex] != 0;
        return isTriggered && candidate.Condition.IsMet(values);
    }

    bool TryStartTriggeredState(Animator animator)
    {
        float[] values = animator.Values;
        foreach (var candidate in layer.CompiledStates)
        {
            bool isTriggered = candidate.TriggerIndex >= 0 && values[candidate.TriggerIndex] != 0;
            if (!isTriggered || !candidate.EntryCondition.IsMet(values)) continue;
            values[candidate.TriggerIndex] = 0;
            if (!IsAlreadyLooping(candidate)) Begin(animator, candidate, via: null, candidate.State.BlendSeconds, Animators.Frame);
            else animator.RequestReevaluation();
            return true;
        }
        return false;
    }

    // Starts the first automatic state whose condition is met, or ends the current state if there is none.
    void StartAutomaticState(Animator animator)
    {
        var next = FindAutomaticState(animator.Values);
        // A state that has played to its end keeps its last pose.
        if (next == currentState) return;
        var declared = FindDeclaredTransition(next);
        float blendSeconds = declared?.Transition.BlendSeconds ?? next?.State.BlendSeconds ?? DefaultBlendSeconds;
        Begin(animator, next, declared, blendSeconds, Animators.Frame);
    }

    CompiledController.CompiledState? FindAutomaticState(float[] values)
    {
        foreach (var candidate in layer.CompiledStates)
            if (candidate.IsAutomatic && candidate.EntryCondition.IsMet(values)) return candidate;
        return null;
    }

    // Returns the transition that only defines the name and blend time of a change to a state. The last declaration takes precedence.
    CompiledController.CompiledTransition? FindDeclaredTransition(CompiledController.CompiledState? next)
    {
        CompiledController.CompiledTransition? declared = null;
        foreach (var candidate in layer.Transitions)
            if (!candidate.IsActive && candidate.From == currentState && candidate.To == next) declared = candidate;
        return declared;
    }

    /// <summary>Whether a state is already playing in a loop, so that it need not be started again.</summary>
    bool IsAlreadyLooping(CompiledController.CompiledState state) => state == currentState && state.State.Clip.Loops;

    /// <summary>Starts a state and blends to it from the current pose. If the state is null, ends the current one.</summary>
    /// <param name="sinceFrame">Only parameters that change from this frame on can end the state early.</param>
    /// <param name="startProgress">Start position in the clip, from 0 to 1.</param>
    public void Begin(Animator animator, CompiledController.CompiledState? next, CompiledController.CompiledTransition? via,
        float blendSeconds, int sinceFrame, float startProgress = 0)
    {
        var previous = currentState;
        startFrame = sinceFrame;
        // If both states have the same looping clip, it continues without a blend.
        bool continuesLoop = startProgress == 0 && previous is not null && next is { State.Clip.Loops: true }
            && previous.State.Clip == next.State.Clip;
        if (continuesLoop)
        {
            currentState = next;
            if (previous!.State.Name != next!.State.Name) animator.SendStateChange(previous.State, next.State);
            return;
        }
        previousPose.CopyFrom(pose);
        currentState = next;
        transition = via;
        stateTime = startProgress * (next?.State.Clip.Length ?? 0);
        blendTime = 0;
        blendDuration = blendSeconds;
        motionScale = next is null ? 1 : MotionScaleOf(animator, next.State.FullMotionRadius);
        // There is no previous pose to blend from.
        if (!hasPose && layer.MovesAllJoints && !layer.Source.IsAdditive) blendDuration = 0;
        animator.SendStateChange(previous?.State, next?.State);
    }

    /// <summary>
    /// Returns the factor by which the movement of an object is scaled: 1 up to the given radius, less for larger objects.
    /// </summary>
    static float MotionScaleOf(Animator animator, float fullMotionRadius)
    {
        if (float.IsPositiveInfinity(fullMotionRadius) || animator.GetInChildren<Renderer>() is not { } renderer) return 1;
        float radius = renderer.Bounds.Radius;
        return radius > fullMotionRadius ? fullMotionRadius * fullMotionRadius / (radius * radius) : 1;
    }

    /// <summary>
    /// Sets the pose from which the first state is blended. Called when the controller of the animator has been replaced.
    /// </summary>
    public void StartFrom(Pose initialPose)
    {
        pose.CopyFrom(initialPose);
        previousPose.CopyFrom(initialPose);
        hasPose = true;
    }

    public void Advance(Animator animator, float seconds)
    {
        blendTime += seconds;
        if (currentState is null) return;
        var state = currentState.State;
        var clip = state.Clip;
        if (currentState.TimeParameterIndex >= 0)
        {
            stateTime = Math.Clamp(animator.Values[currentState.TimeParameterIndex], 0, 1) * clip.Length * ClipEnd;
            return;
        }
        speed = currentState.SpeedParameterIndex < 0 ? 1 : animator.Values[currentState.SpeedParameterIndex] / state.ReferenceSpeed;
        float previousTime = stateTime;
        stateTime += seconds * state.Speed * clip.GetPlaybackSpeed(speed, clip.ReferenceLegHeight > 0 ? animator.LegHeight : 0);
        if (clip.Events.Count > 0 && speed > MinWalkSpeed) SendClipEvents(animator, clip, previousTime);
    }

    /// <summary>Blends the pose of this layer into the combined pose of the layers before it.</summary>
    public void Apply(Animator animator, Pose combined)
    {
        if (currentState is null && !IsInTransition) return;
        hasPose = true;
        pose.Clear();
        currentState?.State.Clip.Apply(pose, scratch, stateTime, speed);
        if (motionScale < 1) ScaleMotion(motionScale);
        if (IsInTransition) BlendFromPreviousPose();
        float weight = CurrentWeight(animator);
        if (weight > 0) AddTo(combined, weight);
    }

    void AddTo(Pose combined, float weight)
    {
        if (layer.Source.IsAdditive)
        {
            if (weight < 1) ScaleMotion(weight);
            combined.Add(pose);
        }
        else if (layer.MovesAllJoints)
        {
            if (weight >= 1) combined.CopyFrom(pose);
            else combined.Blend(pose, weight);
        }
        else
        {
            for (int i = 0; i < Pose.JointCount; i++)
                if ((layer.JointMask & 1ul << i) != 0) combined.Blend(pose, weight, (Joint)i);
        }
    }

    float CurrentWeight(Animator animator)
    {
        if (layer.WeightParameterIndex < 0) return Weight;
        // The layer has its full weight from a parameter value of 0.2 on.
        const float WeightParameterScale = 5;
        return Weight * Math.Clamp(animator.Values[layer.WeightParameterIndex] * WeightParameterScale, 0, 1);
    }

    /// <summary>Scales down the movement of the current pose by a factor from 0 to 1.</summary>
    void ScaleMotion(float fraction)
    {
        scratch.Clear();
        pose.Blend(scratch, 1 - fraction);
    }

    void BlendFromPreviousPose()
    {
        // Faces cannot be blended, so the new face is shown immediately.
        int? faceIndex = pose.FaceIndex;
        bool areEyesShut = pose.AreEyesShut;
        float remaining = 1 - blendTime / blendDuration;
        pose.Blend(previousPose, SmoothStep(remaining));
        pose.FaceIndex = faceIndex;
        pose.AreEyesShut = areEyesShut;
    }

    static float SmoothStep(float t) => t * t * (3 - 2 * t);

    /// <summary>Raises the animation events between the previous and the current time of the clip.</summary>
    void SendClipEvents(Animator animator, Clip clip, float previousTime)
    {
        float from = previousTime;
        float to = stateTime;
        if (clip.Loops)
        {
            float loopStart = MathF.Floor(previousTime / clip.Length) * clip.Length;
            from = previousTime - loopStart;
            to = stateTime - loopStart;
        }
        for (int i = 0; i < clip.Events.Count; i++)
        {
            float eventTime = clip.Events[i].Time;
            float timeInNextLoop = eventTime + clip.Length;
            bool isReached = eventTime >= from && eventTime < to;
            bool isReachedInNextLoop = clip.Loops && timeInNextLoop >= from && timeInNextLoop < to;
            if (isReached || isReachedInNextLoop) animator.SendClipEvent(clip.Events[i]);
        }
    }
}
