namespace Toybox;

/// <summary>
/// Adapts a walk cycle to the speed and size of a model. Blends it with the idle clip at low speeds, and with the fast clip at high speeds.
/// </summary>
/// <param name="IdleClip">Clip that plays while the model stands still.</param>
public sealed record Gait(Clip IdleClip) : ISharedOnCopy
{
    /// <summary>Minimum playback speed of a walk cycle. Below it, the steps get smaller instead of slower.</summary>
    const float MinStepSpeed = .5f;

    /// <summary>Maximum playback speed of a walk cycle. Prevents blurred legs when a character is dragged quickly.</summary>
    const float MaxStepSpeed = 4;

    // Limits for the factor by which models with longer or shorter legs take fewer or more steps.
    const float MinLegFactor = .6f;
    const float MaxLegFactor = 1.7f;

    /// <summary>Clip for high speeds, such as a run cycle. Must start on the same foot as the walk cycle.</summary>
    public Clip? FastClip { get; init; }

    /// <summary>
    /// Speed at which <see cref="FastClip"/> fully replaces the walk cycle, as a multiple of the normal walking speed. At a speed of 1,
    /// only the walk cycle plays.
    /// </summary>
    public float FastSpeed { get; init; } = 2.5f;

    /// <summary>
    /// Hip height that the walk cycle was authored for, in world units. Models with shorter legs take more steps. If 0, leg length is
    /// ignored.
    /// </summary>
    public float ReferenceLegHeight { get; init; }

    /// <summary>
    /// Returns the playback speed of the walk cycle. With a <see cref="FastClip"/>, it rises more slowly than the walking speed, because
    /// strides also get longer.
    /// </summary>
    /// <param name="legHeight">Height of the model's leg joints, in world units. 0 if the model has no legs.</param>
    internal float GetPlaybackSpeed(Clip walk, float speed, float legHeight)
    {
        float strideFactor = FastClip is null ? 1 : float.Lerp(1, FastSpeed * FastClip.Length / walk.Length, GetFastWeight(speed));
        return MathF.Min(MathF.Max(speed, MinStepSpeed) * GetLegFactor(legHeight) / strideFactor, MaxStepSpeed);
    }

    /// <summary>Applies the walk cycle to a pose, blended with the fast clip or the idle clip depending on the speed.</summary>
    /// <param name="scratch">Temporary buffer for the pose of the second clip.</param>
    /// <param name="pose">Rest pose, which is replaced by the result.</param>
    internal void Apply(Clip walk, Pose pose, Pose scratch, float time, float speed)
    {
        walk.Apply(pose, time);
        if (FastClip is not null)
        {
            float fastTime = time * FastClip.Length / walk.Length;
            BlendIn(FastClip, fastTime, GetFastWeight(speed), pose, scratch);
        }
        float idleWeight = 1 - MathF.Max(speed, 0) / MinStepSpeed;
        BlendIn(IdleClip, time, idleWeight, pose, scratch);
    }

    static void BlendIn(Clip clip, float time, float weight, Pose pose, Pose scratch)
    {
        if (weight <= 0) return;
        scratch.Clear();
        clip.Apply(scratch, time);
        pose.Blend(scratch, weight);
    }

    // Returns the weight of the fast clip, from 0 to 1. The weight is constant near both ends of the speed range, so that only one clip is
    // visible there.
    float GetFastWeight(float speed)
    {
        const float WalkSpeed = 1;
        const float Slope = 1.4f;
        const float Delay = .2f;
        float progress = (speed - WalkSpeed) / (FastSpeed - WalkSpeed);
        return Blend.SmoothStep(Math.Clamp(progress * Slope - Delay, 0, 1));
    }

    float GetLegFactor(float legHeight)
    {
        bool areLegsKnown = ReferenceLegHeight > 0 && legHeight > 0;
        return areLegsKnown ? Math.Clamp(ReferenceLegHeight / legHeight, MinLegFactor, MaxLegFactor) : 1;
    }
}
