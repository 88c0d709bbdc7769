namespace Toybox;

/// <summary>A controller as animators use it: names turned into places, conditions read.</summary>
sealed class CompiledController : IShared
{
    /// <summary>A row, ready to be asked.</summary>
    internal sealed class CompiledState : IShared
    {
        public required AnimatorState State;
        public required int Hash;
        public required int Trigger;
        public required int SpeedParameter;
        public required int TimeParameter;
        public required AnimatorCondition When;
        public required AnimatorCondition Until;

        /// <summary>A transition waits for it to be played through.</summary>
        public bool ExitsAtEnd;

        /// <summary>Plays by itself; others are called for.</summary>
        public bool IsAutomatic => Trigger < 0 && !State.IsOnCall;
    }

    internal sealed class CompiledTransition : IShared
    {
        public required AnimatorTransition Transition;
        public required int Hash;
        public required int Trigger;
        public required CompiledState? From;
        public required CompiledState To;
        public required AnimatorCondition When;

        /// <summary>Taken by itself; others only name what the rows decide.</summary>
        public bool IsActive => Trigger >= 0 || Transition.AfterEnd || Transition.When.Length > 0;
    }

    internal sealed class Layer : IShared
    {
        public required AnimatorLayer Source;
        public required CompiledState[] CompiledStates;
        public required CompiledTransition[] Transitions;
        public required ulong Joints;
        public required int WeightParameter;

        public bool MovesAllJoints => Joints == ulong.MaxValue;
    }

    readonly Dictionary<string, int> indexByName = [];
    readonly Dictionary<int, int> indexByHash = [];
    readonly Dictionary<int, int> stateAliases = [];

    public CompiledController(AnimatorController controller)
    {
        Parameters = [.. controller.ReadParameters()];
        for (int i = 0; i < Parameters.Length; i++) (indexByName[Parameters[i].Name], indexByHash[Parameters[i].Hash]) = (i, i);
        Dictionary<string, int> declared = new(indexByName);
        foreach (var (own, known) in controller.Aliases)
        {
            bool isState = controller.Layers.Any(layer => layer.States.Any(state => state.Name == known));
            if (isState) stateAliases[Animator.Hash(own)] = Animator.Hash(known);
            if (declared.TryGetValue(known, out int place)) indexByName[own] = indexByHash[Animator.Hash(own)] = place;
            else if (!isState) throw new ArgumentException($"{controller.Name} has nothing called {known} for {own} to stand for.");
        }
        Layers = [.. controller.Layers.Select(Read)];
        States =
        [
            .. Layers.SelectMany((layer, i) => layer.CompiledStates.Select(row => new AnimatorStateInfo(row.State.Name, row.Hash, i,
                row.State.Clip.Length, row.State.Speed, row.State.Clip.Loops))),
        ];

        // Rows keep their meaning when a spelling takes over a name that they use.
        int FindParameter(string name) => declared.TryGetValue(name, out int at) || indexByName.TryGetValue(name, out at)
            ? at
            : throw new ArgumentException($"{controller.Name} has no parameter {name}.");

        int FindAny(string? name) => name is null ? -1 : FindParameter(name);

        CompiledState ReadRow(AnimatorState state, string until) => new()
        {
            State = state, Hash = Animator.Hash(state.Name), Trigger = FindAny(state.Trigger),
            SpeedParameter = FindAny(state.SpeedParameter),
            TimeParameter = FindAny(state.TimeParameter),
            When = AnimatorCondition.Read(state.When, FindParameter), Until = AnimatorCondition.Read(state.Until ?? until, FindParameter),
        };

        Layer Read(AnimatorLayer layer)
        {
            CompiledState[] rows = [.. layer.States.Select(state => ReadRow(state, layer.Until))];
            foreach (var row in rows)
                row.ExitsAtEnd = layer.Transitions.Any(way => way.AfterEnd && (way.From ?? row.State.Name) == row.State.Name);
            ulong joints = layer.Joints.Aggregate(0ul, (all, joint) => all | 1ul << (int)joint);
            return new()
            {
                Source = layer, CompiledStates = rows, Joints = joints == 0 ? ulong.MaxValue : joints,
                WeightParameter = FindAny(layer.WeightParameter),
                Transitions =
                [
                    .. layer.Transitions.Select(way => new CompiledTransition
                    {
                        Transition = way, Hash = Animator.Hash(way.Name), Trigger = FindAny(way.Trigger),
                        When = AnimatorCondition.Read(way.When, FindParameter),
                        From = way.From is null ? null : rows.First(row => row.State.Name == way.From),
                        To = rows.First(row => row.State.Name == way.To),
                    }),
                ],
            };
        }
    }

    public AnimatorParameter[] Parameters { get; }

    public Layer[] Layers { get; }

    public AnimatorStateInfo[] States { get; }

    /// <summary>-1 for what it does not have.</summary>
    public int FindParameter(string name) => indexByName.GetValueOrDefault(name, -1);

    public int FindParameter(int hash) => indexByHash.GetValueOrDefault(hash, -1);

    /// <summary>The state that a name stands for, if it is a spelling; otherwise the name's own.</summary>
    public int ResolveStateAlias(int hash) => stateAliases.GetValueOrDefault(hash, hash);
}
