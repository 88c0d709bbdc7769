namespace Toybox;

/// <summary>Animation clip, defined by a function that poses a model at a given time.</summary>
/// <param name="Length">Duration in seconds.</param>
/// <param name="Evaluate">Applies the animation at a time, in seconds, to a rest pose.</param>
public sealed record Clip(string Name, float Length, Action<Pose, float> Evaluate, bool Loops = false) : ISharedOnCopy
{
    /// <summary>Settings that match a walk cycle to the speed of the model. Null if the clip is not a walk cycle.</summary>
    public Gait? Gait { get; init; }

    /// <summary>Whether the head is free to look around while the clip plays.</summary>
    public bool LeavesHeadFree { get; init; }

    /// <summary>Whether the model hangs from above in this clip, and so swings when it is carried.</summary>
    public bool SwingsWhenCarried { get; init; }

    /// <summary>Animation events that are raised while the clip plays.</summary>
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Creates a clip that plays once.</summary>
    public static Clip Once(string name, float seconds, Action<Pose, float> evaluate) => new(name, seconds, evaluate);

    /// <summary>Creates a looping clip. The loop is seamless if the poses at time 0 and at <paramref name="seconds"/> are equal.</summary>
    public static Clip Loop(string name, float seconds, Action<Pose, float> evaluate) => new(name, seconds, evaluate, Loops: true);

    /// <summary>Returns a looping clip that plays this clip once per interval, and another clip in between.</summary>
    /// <param name="seconds">Length of the interval, in seconds.</param>
    /// <param name="rest">Clip that plays for the rest of the interval.</param>
    public Clip RepeatEvery(float seconds, Clip rest) =>
        Loop(Name, seconds, (pose, t) => (t < Length ? this : rest).Apply(pose, t));

    /// <summary>Returns a still clip, frozen in this clip's pose at the given time.</summary>
    /// <param name="time">Time in this clip, in seconds.</param>
    public Clip Frozen(float time) => Loop(Name, seconds: 1, (pose, _) => Apply(pose, time));

    /// <summary>
    /// Applies the animation at a time, in seconds, to a rest pose. After its end, a looping clip repeats, and any other clip holds its
    /// last pose.
    /// </summary>
    public void Apply(Pose pose, float time) => Evaluate(pose, Loops ? time % Length : MathF.Min(time, Length));
}
