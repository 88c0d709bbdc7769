namespace Toybox;

/// <summary>Compiled <see cref="AnimatorTransition"/>, with the index of its trigger.</summary>
sealed class CompiledTransition : ISharedOnCopy
{
    public required AnimatorTransition Source { get; init; }

    public required int Hash { get; init; }

    /// <summary>Index of the parameter that triggers the transition, or null if it has no trigger.</summary>
    public required int? Trigger { get; init; }

    /// <summary>State that the transition starts from, or null for any state.</summary>
    public required CompiledState? From { get; init; }

    public required CompiledState To { get; init; }

    public required AnimatorCondition Condition { get; init; }

    /// <summary>
    /// Whether the transition starts on its own. Otherwise, it only sets the name and blend time of a state change that the states' own
    /// conditions cause.
    /// </summary>
    public bool IsActive => Trigger is not null || Source.WaitsForClipEnd || Source.Condition.Length > 0;

    /// <summary>Returns whether the conditions of the transition are met.</summary>
    /// <param name="hasClipEnded">Whether the clip of the current state has ended.</param>
    /// <param name="current">Current state of the layer, or null.</param>
    /// <param name="values">Values of the animator's parameters.</param>
    public bool CanStart(CompiledState? current, bool hasClipEnded, float[] values)
    {
        if (!IsActive) return false;
        bool leavesCurrentState = From is null || From == current;
        if (!leavesCurrentState || Source.WaitsForClipEnd && !hasClipEnded) return false;
        bool isTriggered = Trigger is not { } trigger || values[trigger] != 0;
        return isTriggered && Condition.IsMet(values);
    }
}
