using System.Globalization;

namespace Toybox;

/// <summary>
/// A table of movements and of what starts them, shared by all animators that wear it. It is read once, when the first one does.
/// </summary>
public sealed record AnimatorController(string Name, params IReadOnlyList<AnimatorLayer> Layers) : IShared
{
    /// <summary>Shows the toy at rest.</summary>
    public static readonly AnimatorController None = new("None");

    /// <summary>Names of switches. One that is on at the start is written as <c>"EyesOpen = 1"</c>; so are numbers.</summary>
    public IReadOnlyList<string> Bools { get; init; } = [];

    public IReadOnlyList<string> Ints { get; init; } = [];

    public IReadOnlyList<string> Floats { get; init; } = [];

    public IReadOnlyList<string> Triggers { get; init; } = [];

    /// <summary>
    /// Movements that it also knows: a trigger or a state that is in no table plays the one whose name comes nearest, for a toy that does
    /// something like it is better than one that does nothing.
    /// </summary>
    public IReadOnlyList<Clip> FallbackClips { get; init; } = [];

    /// <summary>Further names of parameters and states; see <see cref="WithAliases"/>.</summary>
    public IReadOnlyList<(string Own, string Known)> Aliases { get; init; } = [];

    CompiledController? table;

    internal CompiledController Table => table ??= new(this);

    /// <summary>All states with their lengths and speeds.</summary>
    public IReadOnlyList<AnimatorStateInfo> States => Table.States;

    public IReadOnlyList<AnimatorParameter> Parameters => Table.Parameters;

    /// <summary>The same, read anew: what a changed copy was made from has tables of its own.</summary>
    AnimatorController(AnimatorController original)
    {
        (Name, Layers, Bools, Ints, Floats, Triggers, FallbackClips) = (original.Name, original.Layers, original.Bools, original.Ints,
            original.Floats, original.Triggers, original.FallbackClips);
        Aliases = original.Aliases;
    }

    /// <summary>
    /// The same with more rows in the first layer, which are asked before the others. Parameters that they bring along need no other
    /// mention.
    /// </summary>
    public AnimatorController With(string name, params IReadOnlyList<AnimatorState> rows) => WithParametersOf(rows) with
    {
        Name = name,
        Layers = [Layers[0] with { States = [.. rows, .. Layers[0].States] }, .. Layers.Skip(1)],
    };

    /// <summary>The same with one more layer on top of all. Parameters that its rows bring along need no other mention.</summary>
    public AnimatorController With(AnimatorLayer layer) => WithParametersOf(layer.States) with { Layers = [.. Layers, layer] };

    /// <summary>
    /// The same for play code that has other words: after <c>Spelt("DoWave = Wave", "Sitting = Sit")</c> the left name does all that the
    /// right one does, as a parameter and as a state. The right one still works.
    /// </summary>
    public AnimatorController WithAliases(params IReadOnlyList<string> spellings) => this with
    {
        Aliases =
        [
            .. Aliases,
            .. spellings.Select(text => text.Split('=', StringSplitOptions.TrimEntries) is [var own, var known]
                ? (own, known)
                : throw new ArgumentException($"A spelling reads 'own = known', not '{text}'.")),
        ],
    };

    /// <summary>The same table for another kind of toy: each state shows another clip, and keeps its own name.</summary>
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

    AnimatorController WithParametersOf(IReadOnlyList<AnimatorState> rows)
    {
        HashSet<string> known = [.. ReadParameters().Select(parameter => parameter.Name), .. Aliases.Select(spelling => spelling.Own)];
        List<string> bools = [.. Bools];
        List<string> floats = [.. Floats];
        List<string> triggers = [.. Triggers];
        foreach (var row in rows)
        {
            if (row.Trigger is { } trigger && known.Add(trigger)) triggers.Add(trigger);
            foreach (string number in new[] { row.SpeedParameter, row.TimeParameter }.OfType<string>())
                if (known.Add(number)) floats.Add(number);
            foreach (var (asked, isNumber) in AnimatorCondition.ParametersIn($"{row.When}|{row.Until}"))
                if (known.Add(asked)) (isNumber ? floats : bools).Add(asked);
        }
        return this with { Bools = bools, Floats = floats, Triggers = triggers };
    }

    internal IEnumerable<AnimatorParameter> ReadParameters()
    {
        foreach (var (names, kind) in new[]
        {
            (Bools, AnimatorParameter.Kind.Bool), (Ints, AnimatorParameter.Kind.Int), (Floats, AnimatorParameter.Kind.Float),
            (Triggers, AnimatorParameter.Kind.Trigger),
        })
            foreach (string entry in names)
            {
                int sign = entry.IndexOf('=');
                string name = (sign < 0 ? entry : entry[..sign]).Trim();
                yield return new(name, Animator.Hash(name), kind,
                    sign < 0 ? 0 : float.Parse(entry.AsSpan(sign + 1), CultureInfo.InvariantCulture));
            }
    }

    public override string ToString() => Name;
}
