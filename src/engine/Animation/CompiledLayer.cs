namespace Toybox;

/// <summary>Compiled layer of an animator, which knows which of its states can start next.</summary>
sealed class CompiledLayer : ISharedOnCopy
{
    public required AnimatorLayer Source { get; init; }

    public required CompiledState[] States { get; init; }

    public required CompiledTransition[] Transitions { get; init; }

    /// <summary>Joints that the layer moves. Empty if it moves the whole model.</summary>
    public required Joint[] Joints { get; init; }

    /// <summary>Index of the parameter that controls the weight, or null if the weight is constant.</summary>
    public required int? WeightParameter { get; init; }

    public bool MovesAllJoints => Joints.Length == 0;

    /// <summary>Whether the pose of the layer replaces the poses of all layers before it.</summary>
    public bool ReplacesPose => MovesAllJoints && !Source.IsAdditive;

    /// <summary>Returns the first transition that starts by itself now, or null if there is none.</summary>
    /// <param name="hasClipEnded">Whether the clip of the current state has ended.</param>
    public CompiledTransition? FindTransition(CompiledState? current, bool hasClipEnded, float[] values)
    {
        foreach (var transition in Transitions)
            if (transition.CanStart(current, hasClipEnded, values)) return transition;
        return null;
    }

    /// <summary>
    /// Returns the transition that only defines the name and blend time of a change between two states. The last declaration takes
    /// precedence.
    /// </summary>
    public CompiledTransition? FindDeclaredTransition(CompiledState? from, CompiledState? to)
    {
        CompiledTransition? declared = null;
        foreach (var transition in Transitions)
            if (!transition.IsActive && transition.From == from && transition.To == to) declared = transition;
        return declared;
    }

    public CompiledState? FindTriggeredState(float[] values)
    {
        foreach (var state in States)
            if (state.IsTriggered(values)) return state;
        return null;
    }

    public CompiledState? FindAutomaticState(float[] values)
    {
        foreach (var state in States)
            if (state.StartsAutomatically(values)) return state;
        return null;
    }
}
