namespace Toybox;

/// <summary>Compiled <see cref="AnimatorController"/>, with parsed conditions, and with indices in place of parameter names.</summary>
sealed class CompiledController : ISharedOnCopy
{
    readonly string name;

    // Indices of the parameters by declared name, by any name including aliases, and by the hash of any name.
    readonly Dictionary<string, int> declaredParameters = [];
    readonly Dictionary<string, int> parametersByName;
    readonly Dictionary<int, int> parametersByHash = [];

    // Maps the hash of each alias to the hash of its state.
    readonly Dictionary<int, int> stateAliases = [];

    public CompiledController(AnimatorController controller)
    {
        Source = controller;
        name = controller.Name;
        Parameters = [.. controller.ParseParameters()];
        for (int i = 0; i < Parameters.Length; i++)
        {
            declaredParameters[Parameters[i].Name] = i;
            parametersByHash[Parameters[i].Hash] = i;
        }
        parametersByName = new(declaredParameters);
        foreach (var (alias, targetName) in controller.Aliases) AddAlias(controller, alias, targetName);
        Layers = [.. controller.Layers.Select(Compile)];
        States = [.. Layers.SelectMany((layer, index) => layer.States.Select(state => InfoOf(state, index)))];
    }

    /// <summary>Animator controller that this one was compiled from.</summary>
    public AnimatorController Source { get; }

    public AnimatorParameter[] Parameters { get; }

    public CompiledLayer[] Layers { get; }

    public AnimatorStateInfo[] States { get; }

    /// <summary>Returns the index of a parameter by name, or null if it does not exist.</summary>
    public int? FindParameter(string name) => parametersByName.TryGetValue(name, out int index) ? index : null;

    public int? FindParameter(int hash) => parametersByHash.TryGetValue(hash, out int index) ? index : null;

    /// <summary>Resolves the hash of a state alias to the hash of the state itself. Any other hash is returned unchanged.</summary>
    public int ResolveStateAlias(int hash) => stateAliases.GetValueOrDefault(hash, hash);

    void AddAlias(AnimatorController controller, string alias, string targetName)
    {
        bool isState = controller.Layers.Any(layer => layer.States.Any(state => state.Name == targetName));
        bool isParameter = declaredParameters.TryGetValue(targetName, out int index);
        if (!isState && !isParameter) throw new ArgumentException($"{name} has nothing called {targetName} for {alias} to stand for.");
        int hash = Animator.Hash(alias);
        if (isState) stateAliases[hash] = Animator.Hash(targetName);
        if (!isParameter) return;
        parametersByName[alias] = index;
        parametersByHash[hash] = index;
    }

    CompiledLayer Compile(AnimatorLayer layer)
    {
        CompiledState[] states = [.. layer.States.Select(state => Compile(state, layer))];
        return new()
        {
            Source = layer,
            States = states,
            Joints = [.. layer.Joints.Distinct()],
            WeightParameter = OptionalIndexOf(layer.WeightParameter),
            Transitions = [.. layer.Transitions.Select(transition => Compile(transition, states))],
        };
    }

    CompiledState Compile(AnimatorState state, AnimatorLayer layer) => new()
    {
        Source = state,
        Hash = Animator.Hash(state.Name),
        Trigger = OptionalIndexOf(state.Trigger),
        SpeedParameter = OptionalIndexOf(state.SpeedParameter),
        TimeParameter = OptionalIndexOf(state.TimeParameter),
        EntryCondition = AnimatorCondition.Parse(state.EntryCondition, IndexOf),
        ExitCondition = AnimatorCondition.Parse(state.ExitCondition ?? layer.DefaultExitCondition, IndexOf),
        ExitsAtEnd = ExitsAtEnd(layer, state),
    };

    static bool ExitsAtEnd(AnimatorLayer layer, AnimatorState state) =>
        layer.Transitions.Any(transition => transition.WaitsForClipEnd && (transition.From is null || transition.From == state.Name));

    CompiledTransition Compile(AnimatorTransition transition, CompiledState[] states) => new()
    {
        Source = transition,
        Hash = Animator.Hash(transition.Name),
        Trigger = OptionalIndexOf(transition.Trigger),
        Condition = AnimatorCondition.Parse(transition.Condition, IndexOf),
        From = transition.From is null ? null : states.First(state => state.Source.Name == transition.From),
        To = states.First(state => state.Source.Name == transition.To),
    };

    static AnimatorStateInfo InfoOf(CompiledState state, int layer) =>
        new(state.Source.Name, state.Hash, layer, state.Clip.Length, state.Source.Speed, state.Clip.Loops);

    int? OptionalIndexOf(string? parameter) => parameter is null ? null : IndexOf(parameter);

    int IndexOf(string parameter)
    {
        // Declared names take precedence, so that the states keep their parameter even if an alias has the same name.
        if (declaredParameters.TryGetValue(parameter, out int index)) return index;
        return FindParameter(parameter) ?? throw new ArgumentException($"{name} has no parameter {parameter}.");
    }
}
