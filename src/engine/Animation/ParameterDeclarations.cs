namespace Toybox;

/// <summary>Collects the parameter declarations of an animator controller, and adds those needed by new states and transitions.</summary>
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

    /// <summary>Declares all parameters used by a state, unless they are already declared.</summary>
    public void AddUsedBy(AnimatorState state)
    {
        Declare(state.Trigger, Triggers);
        Declare(state.SpeedParameter, Floats);
        Declare(state.TimeParameter, Floats);
        AddParametersIn($"{state.EntryCondition}|{state.ExitCondition}");
    }

    /// <summary>Declares all parameters used by a transition, unless they are already declared.</summary>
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
