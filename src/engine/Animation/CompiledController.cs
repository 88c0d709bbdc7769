namespace Toybox;

/// <summary>
/// Compiled form of an <see cref="AnimatorController"/>, with parsed conditions, and indices in place of parameter names.
/// </summary>
sealed class CompiledController : ISharedOnCopy
{
    /// <summary>Compiled animator state. The indices of unused parameters are -1.</summary>
    internal sealed class CompiledState : ISharedOnCopy
    {
        public required AnimatorState State;
        public required int Hash;
        public required int TriggerIndex;
        public required int SpeedParameterIndex;
        public required int TimeParameterIndex;
        public required AnimatorCondition EntryCondition;
        public required AnimatorCondition ExitCondition;

        /// <summary>Whether a transition starts when the clip of the state ends.</summary>
        public bool ExitsAtEnd;

        /// <summary>Whether the state starts automatically as soon as its condition is met.</summary>
        public bool IsAutomatic => TriggerIndex < 0 && !State.IsOnRequest;
    }

    internal sealed class CompiledTransition : ISharedOnCopy
    {
        public required AnimatorTransition Transition;
        public required int Hash;
        public required int TriggerIndex;
        public required CompiledState? From;
        public required CompiledState To;
        public required AnimatorCondition Condition;

        /// <summary>
        /// Whether the transition starts by itself. Otherwise, it only defines the name and blend time of a change that the states'
        /// conditions cause.
        /// </summary>
        public bool IsActive => TriggerIndex >= 0 || Transition.WaitsForClipEnd || Transition.Condition.Length > 0;
    }

    internal sealed class CompiledLayer : ISharedOnCopy
    {
        public required AnimatorLayer Source;
        public required CompiledState[] CompiledStates;
        public required CompiledTransition[] Transitions;

        /// <summary>Bit mask of the joints that the layer moves.</summary>
        public required ulong JointMask;

        public required int WeightParameterIndex;

        public bool MovesAllJoints => JointMask == ulong.MaxValue;
    }

    readonly string name;
    readonly Dictionary<string, int> indexByName = [];
    readonly Dictionary<int, int> indexByHash = [];
    readonly Dictionary<int, int> stateAliases = [];

    readonly Dictionary<string, int> indexByNameWithoutAliases;

    public CompiledController(AnimatorController controller)
    {
        name = controller.Name;
        Parameters = [.. controller.ParseParameters()];
        for (int i = 0; i < Parameters.Length; i++)
        {
            indexByName[Parameters[i].Name] = i;
            indexByHash[Parameters[i].Hash] = i;
        }
        indexByNameWithoutAliases = new(indexByName);
        foreach (var (alias, targetName) in controller.Aliases) AddAlias(controller, alias, targetName);
        Layers = [.. controller.Layers.Select(Compile)];
        States = [.. Layers.SelectMany((layer, index) => layer.CompiledStates.Select(state => InfoOf(state, index)))];
    }

    public AnimatorParameter[] Parameters { get; }

    public CompiledLayer[] Layers { get; }

    public AnimatorStateInfo[] States { get; }

    /// <summary>Returns the index of a parameter, or -1 if it does not exist.</summary>
    public int FindParameter(string name) => indexByName.GetValueOrDefault(name, -1);

    public int FindParameter(int hash) => indexByHash.GetValueOrDefault(hash, -1);

    /// <summary>Returns the hash of the state to which an alias refers. Any other hash is returned unchanged.</summary>
    public int ResolveStateAlias(int hash) => stateAliases.GetValueOrDefault(hash, hash);

    void AddAlias(AnimatorController controller, string alias, string targetName)
    {
        bool isState = controller.Layers.Any(layer => layer.States.Any(state => state.Name == targetName));
        if (isState) stateAliases[Animator.Hash(alias)] = Animator.Hash(targetName);
        if (indexByNameWithoutAliases.TryGetValue(targetName, out int index))
        {
            indexByName[alias] = index;
            indexByHash[Animator.Hash(alias)] = index;
        }
        else if (!isState) throw new ArgumentException($"{name} has nothing called {targetName} for {alias} to stand for.");
    }

    CompiledLayer Compile(AnimatorLayer layer)
    {
        CompiledState[] states = [.. layer.States.Select(state => Compile(state, layer))];
        ulong joints = layer.Joints.Aggregate(0ul, (mask, joint) => mask | 1ul << (int)joint);
        return new()
        {
            Source = layer,
            CompiledStates = states,
            JointMask = joints == 0 ? ulong.MaxValue : joints,
            WeightParameterIndex = OptionalIndexOf(layer.WeightParameter),
            Transitions = [.. layer.Transitions.Select(transition => Compile(transition, states))],
        };
    }

    CompiledState Compile(AnimatorState state, AnimatorLayer layer) => new()
    {
        State = state,
        Hash = Animator.Hash(state.Name),
        TriggerIndex = OptionalIndexOf(state.Trigger),
        SpeedParameterIndex = OptionalIndexOf(state.SpeedParameter),
        TimeParameterIndex = OptionalIndexOf(state.TimeParameter),
        EntryCondition = AnimatorCondition.Parse(state.EntryCondition, IndexOf),
        ExitCondition = AnimatorCondition.Parse(state.ExitCondition ?? layer.DefaultExitCondition, IndexOf),
        ExitsAtEnd = ExitsAtEnd(layer, state),
    };

    static bool ExitsAtEnd(AnimatorLayer layer, AnimatorState state) =>
        layer.Transitions.Any(transition => transition.WaitsForClipEnd && (transition.From is null || transition.From == state.Name));

    CompiledTransition Compile(AnimatorTransition transition, CompiledState[] states) => new()
    {
        Transition = transition,
        Hash = Animator.Hash(transition.Name),
        TriggerIndex = OptionalIndexOf(transition.Trigger),
        Condition = AnimatorCondition.Parse(transition.Condition, IndexOf),
        From = transition.From is null ? null : states.First(state => state.State.Name == transition.From),
        To = states.First(state => state.State.Name == transition.To),
    };

    static AnimatorStateInfo InfoOf(CompiledState state, int layer)
    {
        var clip = state.State.Clip;
        return new(state.State.Name, state.Hash, layer, clip.Length, state.State.Speed, clip.Loops);
    }

    int OptionalIndexOf(string? parameter) => parameter is null ? -1 : IndexOf(parameter);

    int IndexOf(string parameter)
    {
        // Declared names take precedence, so that the states keep their parameter even if an alias has the same name.
        if (indexByNameWithoutAliases.TryGetValue(parameter, out int index) || indexByName.TryGetValue(parameter, out index)) return index;
        throw new ArgumentException($"{name} has no parameter {parameter}.");
    }
}
