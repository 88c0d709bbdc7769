namespace Toybox;

/// <summary>
/// Compiled form of an <see cref="AnimatorState"/>, with the indices of the parameters that it uses. The index of an unused parameter is
/// null.
/// </summary>
sealed class CompiledState : ISharedOnCopy
{
    public required AnimatorState Source { get; init; }

    public required int Hash { get; init; }

    public int? Trigger { get; init; }

    public int? SpeedParameter { get; init; }

    public int? TimeParameter { get; init; }

    public AnimatorCondition EntryCondition { get; init; } = AnimatorCondition.Always;

    public AnimatorCondition ExitCondition { get; init; } = AnimatorCondition.Always;

    /// <summary>Whether a transition starts when the clip of the state ends.</summary>
    public bool ExitsAtEnd { get; init; }

    public Clip Clip => Source.Clip;

    /// <summary>Whether the state starts automatically as soon as its condition is met.</summary>
    public bool IsAutomatic => Trigger is null && !Source.IsOnRequest;

    /// <summary>Creates a state that is not part of a layer and only starts when game code plays it.</summary>
    public static CompiledState OnRequest(Clip clip) => new() { Source = AnimatorState.OnRequest(clip), Hash = Animator.Hash(clip.Name) };

    public bool StartsAutomatically(float[] values) => IsAutomatic && EntryCondition.IsMet(values);

    public bool IsTriggered(float[] values) => Trigger is { } trigger && values[trigger] != 0 && EntryCondition.IsMet(values);

    /// <summary>Returns the current speed of the movement. 1 is the speed for which the clip was authored.</summary>
    /// <param name="values">Values of the animator's parameters.</param>
    public float GetSpeed(float[] values) => SpeedParameter is { } parameter ? values[parameter] / Source.ReferenceSpeed : 1;
}
