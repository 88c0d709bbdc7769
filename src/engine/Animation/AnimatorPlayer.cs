namespace Toybox;

/// <summary>Plays one layer of an animator: selects the state, advances its time, and blends its pose into the pose of the model.</summary>
sealed class AnimatorPlayer(CompiledLayer layer)
{
    /// <summary>Speed parameter below which a walk cycle counts as standing still.</summary>
    const float MinWalkSpeed = .1f;

    /// <summary>Progress of the last pose in a clip. At a progress of 1, a loop would show its first pose again.</summary>
    const float ClipEnd = .9999f;

    const float DefaultBlendSeconds = .15f;

    // Temporary pose. It can be static, since animators are updated one after the other.
    static readonly Pose scratch = new();

    readonly Pose pose = new();
    readonly CrossFade crossFade = new();
    CompiledState? current;
    CompiledTransition? transition;
    float clipTime;
    float speed = 1;
    float motionScale = 1;
    int startFrame;
    bool hasPose;

    public float Weight { get; set; } = layer.Source.Weight;

    public CompiledLayer Layer => layer;

    public AnimatorState? State => current?.State;

    public int StateHash => current?.Hash ?? 0;

    /// <summary>Progress of the current clip, which is 1 at its end. It continues above 1 while a clip loops.</summary>
    public float Progress => current is null ? 0 : clipTime / current.Clip.Length;

    public bool LeavesHeadFree
    {
        get
        {
            if (current?.Clip is not { } clip) return false;
            bool isStandingStill = speed < MinWalkSpeed;
            return clip.LeavesHeadFree || isStandingStill && clip.Gait is { IdleClip.LeavesHeadFree: true };
        }
    }

    public bool IsInTransition => crossFade.IsActive;

    /// <summary>Transition that is currently being blended, or null if the change of state has none.</summary>
    public CompiledTransition? Transition => IsInTransition ? transition : null;

    bool HasClipEnded => current is not null && clipTime >= current.Clip.Length;

    /// <summary>Whether the current clip has ended, and its last pose has been held for long enough.</summary>
    bool HasHoldEnded => current is { TimeParameter: null, Clip: { Loops: false } clip, State: var state }
        && clipTime >= clip.Length + state.HoldSeconds * state.Speed;

    /// <summary>
    /// Selects and starts the next state: transitions are checked first, then states with a trigger, then states that start automatically.
    /// </summary>
    /// <param name="haveParametersChanged">Whether a parameter has changed since the last call.</param>
    public void ChooseState(Animator animator, bool haveParametersChanged)
    {
        bool hasHoldEnded = HasHoldEnded;
        bool canExitAtEnd = HasClipEnded && current is { ExitsAtEnd: true };
        if (!haveParametersChanged && !hasHoldEnded && !canExitAtEnd) return;
        if (layer.FindTransition(current, HasClipEnded, animator.Values) is { } found)
            StartTriggered(animator, found.To, found.Trigger, found);
        else if (haveParametersChanged && layer.FindTriggeredState(animator.Values) is { } triggered)
            StartTriggered(animator, triggered, triggered.Trigger, via: null);
        else if (hasHoldEnded || !MustContinue(animator)) StartAutomaticState(animator);
    }

    /// <summary>Starts a state immediately, regardless of its conditions.</summary>
    /// <param name="startProgress">Start position in the state's clip, from 0 to 1.</param>
    public void Play(Animator animator, CompiledState state, float startProgress)
    {
        Begin(animator, state, via: null, startProgress);
        // Changes of parameters in the same frame must not end the state.
        startFrame = Animators.Frame + 1;
    }

    /// <summary>
    /// Sets the pose from which the first state is blended. Called when the controller of the animator has been replaced.
    /// </summary>
    public void StartFrom(Pose initialPose)
    {
        pose.CopyFrom(initialPose);
        hasPose = true;
    }

    public void Advance(Animator animator, float seconds)
    {
        crossFade.Advance(seconds);
        if (current is null) return;
        var clip = current.Clip;
        if (current.TimeParameter is { } timeParameter)
        {
            clipTime = Math.Clamp(animator.Values[timeParameter], 0, 1) * clip.Length * ClipEnd;
            return;
        }
        speed = current.GetSpeed(animator.Values);
        float previousTime = clipTime;
        clipTime += seconds * current.State.Speed * (clip.Gait?.GetPlaybackSpeed(clip, speed, animator.LegHeight) ?? speed);
        if (clip.Events.Count > 0 && speed > MinWalkSpeed) SendClipEvents(animator, clip, previousTime);
    }

    /// <summary>Blends the pose of this layer into the combined pose of the layers before it.</summary>
    public void Apply(Animator animator, Pose combined)
    {
        if (current is null && !IsInTransition) return;
        hasPose = true;
        pose.Clear();
        if (current?.Clip is { Gait: { } gait } walk) gait.Apply(walk, pose, scratch, clipTime, speed);
        else current?.Clip.Apply(pose, clipTime);
        if (motionScale < 1) ScaleMotion(motionScale);
        crossFade.Apply(pose);
        float weight = GetCurrentWeight(animator);
        if (weight > 0) AddTo(combined, weight);
    }

    // Whether a state that was started by a trigger or by game code continues, regardless of the conditions of all automatic states.
    bool MustContinue(Animator animator) => current is { IsAutomatic: false }
        && !current.ExitCondition.HasBecomeTrue(animator.Values, animator.ChangedFrames, startFrame);

    // Resets the trigger and starts a state. If the state is already playing a looping clip, the clip continues.
    void StartTriggered(Animator animator, CompiledState next, int? trigger, CompiledTransition? via)
    {
        if (trigger is { } index) animator.Values[index] = 0;
        bool isAlreadyLooping = next == current && next.Clip.Loops;
        if (!isAlreadyLooping) Begin(animator, next, via);
        else if (trigger is not null) animator.RequestReevaluation();
    }

    // Starts the first automatic state whose condition is met, or ends the current state if there is none.
    void StartAutomaticState(Animator animator)
    {
        var next = layer.FindAutomaticState(animator.Values);
        // A state that has played to its end keeps its last pose.
        if (next != current) Begin(animator, next, layer.FindDeclaredTransition(current, next));
    }

    // Starts a state, with a cross-fade from the current pose. If the next state is null, only ends the current state.
    void Begin(Animator animator, CompiledState? next, CompiledTransition? via, float startProgress = 0)
    {
        var previous = current;
        current = next;
        startFrame = Animators.Frame;
        // If both states have the same looping clip, it continues without a blend.
        if (startProgress == 0 && next is { Clip.Loops: true } && previous is not null && previous.Clip == next.Clip)
        {
            if (previous.State.Name != next.State.Name) animator.SendStateChange(previous.State, next.State);
            return;
        }
        transition = via;
        clipTime = startProgress * (next?.Clip.Length ?? 0);
        motionScale = next is null ? 1 : GetMotionScale(animator, next.State.FullMotionRadius);
        bool canBlend = hasPose || !layer.ReplacesPose;
        float blendSeconds = via?.Transition.BlendSeconds ?? next?.State.BlendSeconds ?? DefaultBlendSeconds;
        crossFade.Begin(pose, canBlend ? blendSeconds : 0);
        animator.SendStateChange(previous?.State, next?.State);
    }

    // Returns the factor by which the clip's movement is scaled: 1 up to the given radius of the object, and less for larger objects.
    static float GetMotionScale(Animator animator, float fullMotionRadius)
    {
        if (float.IsPositiveInfinity(fullMotionRadius) || animator.GetInChildren<Renderer>() is not { } renderer) return 1;
        float radius = renderer.Bounds.Radius;
        return radius > fullMotionRadius ? fullMotionRadius * fullMotionRadius / (radius * radius) : 1;
    }

    // Raises the animation events of the clip between its previous and its current time.
    void SendClipEvents(Animator animator, Clip clip, float previousTime)
    {
        float loopStart = clip.Loops ? MathF.Floor(previousTime / clip.Length) * clip.Length : 0;
        float from = previousTime - loopStart;
        float to = clipTime - loopStart;
        for (int i = 0; i < clip.Events.Count; i++)
        {
            float eventTime = clip.Events[i].Time;
            bool isReachedInNextLoop = clip.Loops && IsReached(eventTime + clip.Length);
            if (IsReached(eventTime) || isReachedInNextLoop) animator.SendClipEvent(clip.Events[i]);
        }

        bool IsReached(float time) => time >= from && time < to;
    }

    float GetCurrentWeight(Animator animator)
    {
        // The layer has its full weight from a parameter value of 0.2 on.
        const float WeightParameterScale = 5;
        if (layer.WeightParameter is not { } parameter) return Weight;
        return Weight * Math.Clamp(animator.Values[parameter] * WeightParameterScale, 0, 1);
    }

    void AddTo(Pose combined, float weight)
    {
        if (layer.Source.IsAdditive)
        {
            if (weight < 1) ScaleMotion(weight);
            combined.Add(pose);
        }
        else if (!layer.MovesAllJoints)
        {
            foreach (var joint in layer.Joints) combined.Blend(pose, weight, joint);
        }
        else if (weight < 1) combined.Blend(pose, weight);
        else combined.CopyFrom(pose);
    }

    // Scales the movement of the current pose by a factor from 0 to 1, by blending it with the rest pose.
    void ScaleMotion(float fraction)
    {
        scratch.Clear();
        pose.Blend(scratch, 1 - fraction);
    }
}
