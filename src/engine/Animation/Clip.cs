namespace Toybox;

/// <summary>Animation clip: a function that poses a model at a given time.</summary>
/// <param name="Length">Duration in seconds.</param>
/// <param name="Evaluate">Applies the movement at a time, in seconds, to a pose at rest.</param>
public sealed record Clip(string Name, float Length, Action<Pose, float> Evaluate, bool Loops = false) : ISharedOnCopy
{
    /// <summary>Minimum playback speed of a walk cycle. At lower speeds, the cycle is blended with the idle clip instead.</summary>
    const float MinStepSpeed = .5f;

    /// <summary>Maximum playback speed of a walk cycle, so that the legs of a figure that is dragged quickly do not blur.</summary>
    const float MaxStepSpeed = 4;

    // Limits for the factor by which models with longer or shorter legs take fewer or more steps.
    const float MinLegFactor = .6f;
    const float MaxLegFactor = 1.7f;

    /// <summary>Clip to which a walk cycle is blended as the speed drops to 0. Null if the clip is not a walk cycle.</summary>
    public Clip? IdleClip { get; init; }

    /// <summary>Clip into which a walk cycle blends at higher speeds, such as running. Both clips must start with the same foot.</summary>
    public Clip? FastClip { get; init; }

    /// <summary>Speed at which the blend has changed completely to <see cref="FastClip"/>. At a speed of 1, only this clip plays.</summary>
    public float FastSpeed { get; init; } = 2.5f;

    /// <summary>
    /// Hip height for which the walk cycle was authored, in world units. Models with shorter legs take more steps. If 0, the leg length is
    /// ignored.
    /// </summary>
    public float ReferenceLegHeight { get; init; }

    /// <summary>Whether the head is free to look around while the clip plays.</summary>
    public bool LeavesHeadFree { get; init; }

    /// <summary>Whether the model hangs from above in this clip, so that it swings when it is carried.</summary>
    public bool SwingsWhenCarried { get; init; }

    /// <summary>Animation events that are raised while the clip plays.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Creates a clip that plays once.</summary>
    public static Clip Once(string name, float seconds, Action<Pose, float> evaluate) => new(name, seconds, evaluate);

    /// <summary>Creates a looping clip. The loop is seamless if the poses at time 0 and at <paramref name="seconds"/> are equal.</summary>
    public static Clip Loop(string name, float seconds, Action<Pose, float> evaluate) => new(name, seconds, evaluate, Loops: true);

    /// <summary>Returns a loop that plays this clip once at regular intervals, and another clip in between.</summary>
    /// <param name="seconds">Length of the interval, in seconds.</param>
    /// <param name="rest">Clip that plays for the rest of the interval.</param>
    public Clip RepeatEvery(float seconds, Clip rest) =>
        Loop(Name, seconds, (pose, t) => (t < Length ? this : rest).Apply(pose, t));

    /// <summary>Returns a clip that holds the pose of this clip at the given time.</summary>
    public Clip Frozen(float time) => Loop(Name, seconds: 1, (pose, _) => Apply(pose, time));

    /// <summary>
    /// Applies the movement at a time, in seconds, to a pose at rest. After its end, a looping clip repeats, and any other clip holds its
    /// last pose.
    /// </summary>
    public void Apply(Pose pose, float time) => Evaluate(pose, Loops ? time % Length : MathF.Min(time, Length));

    /// <summary>
    /// Returns the playback speed for a given walking speed. Steps get longer as the cycle blends into <see cref="FastClip"/>, so their
    /// rate grows less than the speed. Below a minimum rate, steps get smaller instead of slower.
    /// </summary>
    /// <param name="legHeight">Height of the model's leg joints, in world units.</param>
    internal float GetPlaybackSpeed(float speed, float legHeight)
    {
        if (IdleClip is null) return speed;
        float strideFactor = FastClip is null ? 1 : float.Lerp(1, FastSpeed * FastClip.Length / Length, GetRunWeight(speed));
        bool dependsOnLegs = ReferenceLegHeight > 0 && legHeight > 0;
        float legFactor = dependsOnLegs ? Math.Clamp(ReferenceLegHeight / legHeight, MinLegFactor, MaxLegFactor) : 1;
        return MathF.Min(MathF.Max(speed, MinStepSpeed) * legFactor / strideFactor, MaxStepSpeed);
    }

    /// <summary>Applies the clip, at the given time and walking speed, to a rest pose, blended with the fast or idle clip.</summary>
    /// <param name="scratch">Temporary pose for the clip that is blended in.</param>
    internal void Apply(Pose pose, Pose scratch, float time, float speed)
    {
        Apply(pose, time);
        if (FastClip is { } fastClip && GetRunWeight(speed) is > 0 and var runWeight)
            BlendIn(fastClip, time * fastClip.Length / Length, runWeight, pose, scratch);
        if (IdleClip is null || speed >= MinStepSpeed) return;
        BlendIn(IdleClip, time, 1 - MathF.Max(speed, 0) / MinStepSpeed, pose, scratch);
    }

    static void BlendIn(Clip clip, float time, float weight, Pose pose, Pose scratch)
    {
        scratch.Clear();
        clip.Apply(scratch, time);
        pose.Blend(scratch, weight);
    }

    /// <summary>Returns the blend weight of the running clip at a given speed, from 0 (only walking) to 1 (only running).</summary>
    float GetRunWeight(float speed)
    {
        // At both ends of the speed range, only one of the clips is visible.
        float t = Math.Clamp((speed - 1) / (FastSpeed - 1) * 1.4f - .2f, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
