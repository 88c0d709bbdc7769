namespace Toybox;

/// <summary>Compiled <see cref="AnimatorLayer"/>, which finds the next state and blends the layer's pose.</summary>
sealed class CompiledLayer : ISharedOnCopy
{
    public required AnimatorLayer Source { get; init; }

    public required CompiledState[] States { get; init; }

    public required CompiledTransition[] Transitions { get; init; }

    /// <summary>Joints that the layer animates. Empty if it animates the whole model.</summary>
    public required Joint[] Joints { get; init; }

    /// <summary>Index of the parameter that controls the layer's weight, or null if the weight is constant.</summary>
    public required int? WeightParameter { get; init; }

    public bool MovesAllJoints => Joints.Length == 0;

    /// <summary>Whether the layer completely overrides the poses of the layers before it.</summary>
    public bool ReplacesPose => MovesAllJoints && !Source.IsAdditive;

    /// <summary>Returns the first transition whose conditions are met, or null if there is none.</summary>
    /// <param name="hasClipEnded">Whether the clip of the current state has ended.</param>
    /// <param name="current">Current state of the layer, or null.</param>
    /// <param name="values">Values of the animator's parameters.</param>
    public CompiledTransition? FindTransition(CompiledState? current, bool hasClipEnded, float[] values)
    {
        foreach (var transition in Transitions)
            if (transition.CanStart(current, hasClipEnded, values)) return transition;
        return null;
    }

    /// <summary>
    /// Returns the transition that only sets the name and blend time of a change between two states, or null if there is none. If there are
    /// several, the last one takes precedence.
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

    /// <summary>Returns the multiplier for the layer's weight from its weight parameter, from 0 to 1.</summary>
    /// <param name="values">Values of the animator's parameters.</param>
    public float GetWeightFactor(float[] values)
    {
        // The layer has its full weight from a parameter value of 0.2 on.
        const float ParameterScale = 5;
        return WeightParameter is { } parameter ? Math.Clamp(values[parameter] * ParameterScale, 0, 1) : 1;
    }

    /// <summary>Blends this layer's pose into the combined pose of the layers before it.</summary>
    public void Blend(Pose pose, float weight, Pose combined)
    {
        if (Source.IsAdditive)
        {
            if (weight < 1) pose.ScaleMotion(weight);
            combined.Add(pose);
        }
        else if (!MovesAllJoints)
        {
            foreach (var joint in Joints) combined.Blend(pose, weight, joint);
        }
        else if (weight < 1) combined.Blend(pose, weight);
        else combined.CopyFrom(pose);
    }
}
