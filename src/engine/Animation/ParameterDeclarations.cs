namespace Toybox;

/// <summary>Parameters of an animator controller, to which the parameters that new states and transitions use can be added.</summary>
sealed class ParameterDeclarations(AnimatorController controller)
{
    // Names that are already declared, including aliases.
    readonly HashSet<string> known =
    [
        .. controller.ParseParameters().Select(parameter => parameter.Name),
        .. controller.Aliases.Select(entry => entry.Alias),
    ];

    public List<string> Bools { get; } = [.. controller.Bools];

    public List<string> Floats { get; } = [.. controller.Floats];

    public List<string> Triggers { get; } = [.. controller.Triggers];

    /// <summary>Declares all parameters that a state uses, unless they are already declared.</summary>
    public void AddUsedBy(AnimatorState state)
    {
        Declare(state.Trigger, Triggers);
        Declare(state.SpeedParameter, Floats);
        Declare(state.TimeParameter, Floats);
        AddParametersIn($"{state.EntryCondition}|{state.ExitCondition}");
    }

    /// <summary>Declares all parameters that a transition uses, unless they are already declared.</summary>
    public void AddUsedBy(AnimatorTransition transition)
    {
        Declare(transition.Trigger, Triggers);
        AddParametersIn(transition.Condition);
    }

    void AddParametersIn(string condition)
    {
        foreach (var (name, isNumber) in AnimatorCondition.ParametersIn(condition)) Declare(name, isNumber ? Floats : Bools);
    }

    void Declare(string? name, List<string> declarations)
    {
        if (name is not null && known.Add(name)) declarations.Add(name);
    }
}
