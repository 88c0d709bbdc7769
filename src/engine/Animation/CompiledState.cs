namespace Toybox;

/// <summary>Compiled <see cref="AnimatorState"/>, with the indices of its parameters. The index of an unused parameter is null.</summary>
sealed class CompiledState : ISharedOnCopy
{
    public required AnimatorState Source { get; init; }

    public required int Hash { get; init; }

    public int? Trigger { get; init; }

    public int? SpeedParameter { get; init; }

    public int? TimeParameter { get; init; }

    public AnimatorCondition EntryCondition { get; init; } = AnimatorCondition.Always;

    public AnimatorCondition ExitCondition { get; init; } = AnimatorCondition.Always;

    /// <summary>Whether a transition starts at the end of the state's clip.</summary>
    public bool ExitsAtEnd { get; init; }

    public Clip Clip => Source.Clip;

    /// <summary>Whether the state starts automatically as soon as its condition is met.</summary>
    public bool IsAutomatic => Trigger is null && !Source.IsOnRequest;

    /// <summary>Creates a state that belongs to no layer and only starts when game code plays it.</summary>
    public static CompiledState OnRequest(Clip clip) => new() { Source = AnimatorState.OnRequest(clip), Hash = Animator.Hash(clip.Name) };

    public bool StartsAutomatically(float[] values) => IsAutomatic && EntryCondition.IsMet(values);

    public bool IsTriggered(float[] values) => Trigger is { } trigger && values[trigger] != 0 && EntryCondition.IsMet(values);

    /// <summary>Returns the speed multiplier from the state's speed parameter. 1 is the speed that the clip was authored for.</summary>
    /// <param name="values">Values of the animator's parameters.</param>
    public float GetSpeed(float[] values) => SpeedParameter is { } parameter ? values[parameter] / Source.ReferenceSpeed : 1;
}
