using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Plays one animation layer: selects its current state, and blends its pose with those of the other layers.</summary>
sealed class AnimatorPlayer(Animator animator, CompiledLayer layer)
{
    readonly Pose pose = new();
    readonly StatePlayback playback = new(animator);
    readonly CrossFade crossFade = new();
    CompiledTransition? transition;
    int startFrame;
    bool hasPose;

    public float Weight { get; set; } = layer.Source.Weight;

    public CompiledLayer Layer => layer;

    public AnimatorState? State => playback.State?.Source;

    public int StateHash => playback.State?.Hash ?? 0;

    /// <inheritdoc cref="StatePlayback.Progress"/>
    public float Progress => playback.Progress;

    public bool LeavesHeadFree => playback.LeavesHeadFree;

    public bool IsInTransition => crossFade.IsActive;

    /// <summary>Transition in progress. Null if there is none, or if the states are cross-fading without a declared transition.</summary>
    public CompiledTransition? Transition => IsInTransition ? transition : null;

    /// <summary>
    /// Selects and starts the next state. Transitions take precedence over triggered states, and these over automatic states.
    /// </summary>
    /// <param name="haveParametersChanged">Whether a parameter has changed since the last call.</param>
    public void ChooseState(bool haveParametersChanged)
    {
        bool hasHoldEnded = playback.HasHoldEnded;
        bool canExitAtEnd = playback is { HasClipEnded: true, State.ExitsAtEnd: true };
        bool mayStateChange = haveParametersChanged || hasHoldEnded || canExitAtEnd;
        if (!mayStateChange) return;
        float[] parameters = animator.Parameters.Values;
        if (layer.FindTransition(playback.State, playback.HasClipEnded, parameters) is { } found)
            StartTriggered(found.To, found.Trigger, found);
        else if (haveParametersChanged && layer.FindTriggeredState(parameters) is { } triggered)
            StartTriggered(triggered, triggered.Trigger, via: null);
        else if (hasHoldEnded || !MustContinue()) StartAutomaticState();
    }

    /// <summary>Starts a state immediately, regardless of its conditions.</summary>
    /// <param name="startProgress">Progress at which the state's clip starts, from 0 to 1.</param>
    public void Play(CompiledState state, float startProgress)
    {
        // Changes of parameters in the same frame must not end the state.
        startFrame = Animators.Frame + 1;
        if (startProgress == 0 && HaveSameLoop(playback.State, state)) ContinueLoop(playback.State, state);
        else StartClip(state, via: null, startProgress);
    }

    /// <summary>Sets the pose that the first state is blended from, after the animator's controller has been replaced.</summary>
    public void StartFrom(Pose initialPose)
    {
        pose.CopyFrom(initialPose);
        hasPose = true;
    }

    public void Advance(float seconds)
    {
        crossFade.Advance(seconds);
        playback.Advance(seconds);
    }

    /// <summary>Blends this layer's pose into the combined pose of the layers before it.</summary>
    public void Apply(Pose combined)
    {
        if (playback.State is null && !IsInTransition) return;
        hasPose = true;
        pose.Clear();
        playback.Apply(pose);
        crossFade.Apply(pose);
        float weight = Weight * layer.GetWeightFactor(animator.Parameters.Values);
        if (weight > 0) layer.Blend(pose, weight, combined);
    }

    // Whether a state that was started by a trigger or by game code continues, regardless of the conditions of all automatic states.
    bool MustContinue() => playback.State is { IsAutomatic: false } state
        && !state.ExitCondition.HasBecomeTrue(animator.Parameters.Values, animator.Parameters.ChangedFrames, startFrame);

    // Resets the trigger and starts a state. If the state is already playing a looping clip, the clip continues.
    void StartTriggered(CompiledState next, int? trigger, CompiledTransition? via)
    {
        if (trigger is { } index) animator.Parameters.Values[index] = 0;
        bool isAlreadyLooping = next == playback.State && next.Clip.Loops;
        if (!isAlreadyLooping) Begin(next, via);
        else if (trigger is not null) animator.RequestReevaluation();
    }

    // Starts the first automatic state whose condition is met, or ends the current state if there is none.
    void StartAutomaticState()
    {
        var next = layer.FindAutomaticState(animator.Parameters.Values);
        // A state that has played to its end keeps its last pose.
        if (next != playback.State) Begin(next, layer.FindDeclaredTransition(playback.State, next));
    }

    // Starts a state from the beginning. If the next state is null, only ends the current state.
    void Begin(CompiledState? next, CompiledTransition? via)
    {
        startFrame = Animators.Frame;
        if (HaveSameLoop(playback.State, next)) ContinueLoop(playback.State, next);
        else StartClip(next, via, startProgress: 0);
    }

    void ContinueLoop(CompiledState previous, CompiledState next)
    {
        playback.ContinueAs(next);
        if (previous.Source.Name != next.Source.Name) animator.SendStateChange(previous.Source, next.Source);
    }

    // Starts the clip of a state, with a cross-fade from the current pose.
    void StartClip(CompiledState? next, CompiledTransition? via, float startProgress)
    {
        var previous = playback.State;
        transition = via;
        playback.Start(next, startProgress);
        crossFade.Begin(pose, GetBlendSeconds(next, via));
        animator.SendStateChange(previous?.Source, next?.Source);
    }

    // Whether both states have the same looping clip, which then continues without a blend.
    static bool HaveSameLoop([NotNullWhen(true)] CompiledState? previous, [NotNullWhen(true)] CompiledState? next) =>
        previous is not null && next is { Clip.Loops: true } && previous.Clip == next.Clip;

    // The first state starts without a blend, unless the layer only adds to the pose of the layers before it.
    float GetBlendSeconds(CompiledState? next, CompiledTransition? via)
    {
        bool canBlend = hasPose || !layer.ReplacesPose;
        if (!canBlend) return 0;
        return via?.Source.BlendSeconds ?? next?.Source.BlendSeconds ?? AnimatorState.DefaultBlendSeconds;
    }
}
