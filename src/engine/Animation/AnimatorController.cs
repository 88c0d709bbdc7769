namespace Toybox;

/// <summary>
/// Animation state machine for an <see cref="Animator"/>, with layers, states and parameters. Shared by all animators that use it, and
/// compiled on first use.
/// </summary>
public sealed record AnimatorController(string Name, params IReadOnlyList<AnimatorLayer> Layers) : ISharedOnCopy
{
    /// <summary>Empty controller, which leaves the model in its rest pose.</summary>
    public static readonly AnimatorController None = new("None");

    CompiledController? compiled;

    /// <summary>
    /// Names of the Boolean parameters. They are false by default; a declaration such as <c>"EyesOpen = 1"</c> sets another initial value.
    /// </summary>
    public IReadOnlyList<string> Bools { get; init; } = [];

    public IReadOnlyList<string> Ints { get; init; } = [];

    public IReadOnlyList<string> Floats { get; init; } = [];

    public IReadOnlyList<string> Triggers { get; init; } = [];

    /// <summary>
    /// Fallback clips for missing triggers and states: if game code uses a name that does not exist, the clip with the most similar name is
    /// played.
    /// </summary>
    public IReadOnlyList<Clip> FallbackClips { get; init; } = [];

    /// <summary>Aliases of parameters and states; see <see cref="WithAliases"/>.</summary>
    public IReadOnlyList<(string Alias, string Name)> Aliases { get; init; } = [];

    // A copy that a "with" expression has created still refers to the compiled form of its original.
    internal CompiledController Compiled => compiled?.Source == (object)this ? compiled : compiled = new(this);

    /// <summary>All states of all layers, with their lengths and speeds.</summary>
    public IReadOnlyList<AnimatorStateInfo> States => Compiled.States;

    public IReadOnlyList<AnimatorParameter> Parameters => Compiled.Parameters;

    /// <summary>
    /// Returns a copy of the controller with additional states in the first layer, which take precedence over the existing ones. Parameters
    /// in their conditions are declared automatically.
    /// </summary>
    public AnimatorController With(string name, params IReadOnlyList<AnimatorState> states) => WithParametersOf(states, []) with
    {
        Name = name,
        Layers = [Layers[0] with { States = [.. states, .. Layers[0].States] }, .. Layers.Skip(1)],
    };

    /// <summary>
    /// Returns a copy of the controller with another layer on top. Parameters of its states and transitions are declared automatically.
    /// </summary>
    public AnimatorController With(AnimatorLayer layer) =>
        WithParametersOf(layer.States, layer.Transitions) with { Layers = [.. Layers, layer] };

    /// <summary>
    /// Returns a copy of the controller with additional transitions in the first layer, which take precedence over the existing ones. Their
    /// triggers, and the parameters in their conditions, are declared automatically.
    /// </summary>
    public AnimatorController WithTransitions(params IReadOnlyList<AnimatorTransition> transitions)
    {
        var body = Layers[0] with { Transitions = [.. transitions, .. Layers[0].Transitions] };
        return WithParametersOf([], transitions) with { Layers = [body, .. Layers.Skip(1)] };
    }

    /// <summary>
    /// Returns a copy of the controller with aliases for parameters and states. After <c>WithAliases("DoWave = Wave")</c>, game code can
    /// use "DoWave" as well as "Wave".
    /// </summary>
    public AnimatorController WithAliases(params IReadOnlyList<string> aliases) => this with
    {
        Aliases = [.. Aliases, .. aliases.Select(ParseAlias)],
    };

    /// <summary>Returns a copy of the controller for another type of model, with the same state names but different clips.</summary>
    /// <param name="clipFor">Returns the new clip for a state, or null to keep the current one.</param>
    public AnimatorController WithClips(string name, Func<AnimatorState, Clip?> clipFor) => this with
    {
        Name = name,
        Layers =
        [
            .. Layers.Select(layer => layer with
            {
                States = [.. layer.States.Select(state => clipFor(state) is { } clip ? state with { Clip = clip } : state)],
            }),
        ],
    };

    public override string ToString() => Name;

    internal IEnumerable<AnimatorParameter> ParseParameters() =>
    [
        .. Parse(Bools, AnimatorParameter.Kind.Bool),
        .. Parse(Ints, AnimatorParameter.Kind.Int),
        .. Parse(Floats, AnimatorParameter.Kind.Float),
        .. Parse(Triggers, AnimatorParameter.Kind.Trigger),
    ];

    static IEnumerable<AnimatorParameter> Parse(IReadOnlyList<string> declarations, AnimatorParameter.Kind kind) =>
        declarations.Select(declaration => AnimatorParameter.Parse(declaration, kind));

    static (string Alias, string Name) ParseAlias(string text) => text.Split('=', StringSplitOptions.TrimEntries) is [var alias, var name]
        ? (alias, name)
        : throw new ArgumentException($"An alias has the form 'alias = name', not '{text}'.");

    /// <summary>Returns a copy of the controller that also declares all parameters used by the given states and transitions.</summary>
    AnimatorController WithParametersOf(IReadOnlyList<AnimatorState> states, IReadOnlyList<AnimatorTransition> transitions)
    {
        var parameters = new ParameterDeclarations(this);
        foreach (var state in states) parameters.AddUsedBy(state);
        foreach (var transition in transitions) parameters.AddUsedBy(transition);
        return this with { Bools = parameters.Bools, Floats = parameters.Floats, Triggers = parameters.Triggers };
    }
}
