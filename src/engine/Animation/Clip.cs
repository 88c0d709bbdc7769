namespace Toybox;

/// <summary>A movement: a name, a length in seconds, and a function that bends a pose at rest.</summary>
public sealed record Clip(string Name, float Length, Action<Pose, float> Evaluate, bool Loops = false) : IShared
{
    /// <summary>For steps: what shows when the speed goes down to 0.</summary>
    public Clip? IdleClip { get; init; }

    /// <summary>For steps: what they become at <see cref="FastSpeed"/>. Both begin with the same foot.</summary>
    public Clip? Fast { get; init; }

    public float FastSpeed { get; init; } = 2.5f;

    /// <summary>For steps: how high above the ground the legs are hinged that they were drawn for. Shorter ones take more steps.</summary>
    public float LegHeight { get; init; }

    /// <summary>Leaves the head free to look around.</summary>
    public bool LeavesHeadFree { get; init; }

    /// <summary>Held from above: the toy swings when it is carried about.</summary>
    public bool SwingsWhenCarried { get; init; }

    /// <summary>Moments that others want to hear of: seconds, and what happens then.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    public static Clip Once(string name, float length, Action<Pose, float> bend) => new(name, length, bend);

    /// <summary>A movement that comes round: whatever swings in it fits its length.</summary>
    public static Clip Loop(string name, float length, Action<Pose, float> bend) => new(name, length, bend, Loops: true);

    /// <summary>Plays a short movement again and again, with a rest between.</summary>
    public Clip RepeatEvery(float seconds, Clip rest) =>
        Loop(Name, seconds, (pose, t) => (t < Length ? this : rest).Apply(pose, t));

    /// <summary>One moment of it, held for ever: for pictures.</summary>
    public Clip Frozen(float time) => Loop(Name, 1, (pose, _) => Apply(pose, time));

    public void Apply(Pose pose, float time) => Evaluate(pose, Loops ? time % Length : MathF.Min(time, Length));

    /// <summary>
    /// How much of its own time passes in a second at a pace. Steps grow longer toward the fast ones, so their number grows less than the
    /// pace; slow ones shrink instead of turning into slow motion.
    /// </summary>
    /// <param name="legs">How high the toy's legs are hinged.</param>
    internal float PlaybackSpeed(float speed, float legs)
    {
        if (IdleClip is null) return speed;
        float longer = Fast is null ? 1 : float.Lerp(1, FastSpeed * Fast.Length / Length, RunWeight(speed));
        float more = LegHeight > 0 && legs > 0 ? Math.Clamp(LegHeight / legs, .6f, 1.7f) : 1;
        return MathF.Min(MathF.Max(speed, MinStepRate) * more / longer, MaxStepRate);
    }

    /// <summary>Bends a pose at rest, and needs a second one for what melts into the first.</summary>
    internal void Apply(Pose pose, Pose other, float time, float speed)
    {
        Apply(pose, time);
        if (Fast is not null && RunWeight(speed) is > 0 and var haste)
        {
            other.Clear();
            Fast.Apply(other, time * Fast.Length / Length);
            pose.Blend(other, haste);
        }
        if (IdleClip is null || speed >= MinStepRate) return;
        other.Clear();
        IdleClip.Apply(other, time);
        pose.Blend(other, 1 - MathF.Max(speed, 0) / MinStepRate);
    }

    const float MinStepRate = .5f;

    /// <summary>Whoever is pulled over the ground by a quick finger would else take so many steps that they purr.</summary>
    const float MaxStepRate = 4;

    float RunWeight(float speed)
    {
        float progress = Math.Clamp((speed - 1) / (FastSpeed - 1) * 1.4f - .2f, 0, 1);
        return progress * progress * (3 - 2 * progress);
    }
}
