namespace Toybox;

/// <summary>Compiled transition between the states of an animator layer.</summary>
sealed class CompiledTransition : ISharedOnCopy
{
    public required AnimatorTransition Transition { get; init; }

    public required int Hash { get; init; }

    /// <summary>Index of the trigger parameter, or null if there is none.</summary>
    public required int? Trigger { get; init; }

    /// <summary>Previous state, or null for any state.</summary>
    public required CompiledState? From { get; init; }

    public required CompiledState To { get; init; }

    public required AnimatorCondition Condition { get; init; }

    /// <summary>
    /// Whether the transition starts by itself. Otherwise, it only defines the name and blend time of a change that the states' conditions
    /// cause.
    /// </summary>
    public bool IsActive => Trigger is not null || Transition.WaitsForClipEnd || Transition.Condition.Length > 0;

    /// <summary>Whether the transition starts now.</summary>
    /// <param name="hasClipEnded">Whether the clip of the current state has ended.</param>
    public bool CanStart(CompiledState? current, bool hasClipEnded, float[] values)
    {
        if (!IsActive) return false;
        bool leavesCurrentState = From is null || From == current;
        if (!leavesCurrentState || Transition.WaitsForClipEnd && !hasClipEnded) return false;
        bool isTriggered = Trigger is not { } trigger || values[trigger] != 0;
        return isTriggered && Condition.IsMet(values);
    }
}
