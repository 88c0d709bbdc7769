using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>An activity of plain sub-scenes, A, B, C and so on, with a list of all that its parts are told.</summary>
sealed class Row
{
    public readonly List<string> heard = [];

    readonly Dictionary<string, Action<TransitionData>> settings = [];

    /// <summary>Names of sub-scenes that cannot be built.</summary>
    public readonly HashSet<string> broken = [];

    /// <summary>Its places stand side by side, and one camera travels along.</summary>
    public bool sharesLand = true;

    /// <param name="set">Changes the system before it begins.</param>
    public Row(int count, Action<TransitionSystem>? set = null)
    {
        Names = [.. Enumerable.Range(0, count).Select(i => $"{(char)('A' + i)}")];
        PlaySet.Register("Row", () => new Main(this, set),
            [.. Names.Select(name => (name, (Func<Mobbi.AbstractSubScene>)(() => new Place(this, name))))]);
    }

    public string[] Names { get; }

    public TransitionSystem System => TransitionSystem.Instance!;

    /// <summary>Those that are loaded.</summary>
    public string Loaded => string.Concat(Names.Where(name => Scenes.Find($"Row/{name}") is not null));

    /// <summary>Whether the view rests.</summary>
    public bool IsStill => !System.transitionInProgress && !System.loadingScenesInProgress;

    public Row With(string name, Action<TransitionData> set)
    {
        settings[name] = set;
        return this;
    }

    /// <summary>Opens it and waits until the child can play.</summary>
    public PlaySession Open() => PlaySession.Open("Row").RunUntil(() => IsStill);

    /// <summary>What has been said since the last question.</summary>
    public string Heard()
    {
        string all = string.Join(' ', heard);
        heard.Clear();
        return all;
    }

    sealed class Main(Row row, Action<TransitionSystem>? set) : ActivityScene
    {
        protected override void Build()
        {
            Transitions.SceneChanged += () => row.heard.Add("changed");
            Transitions.OnTransitionStart += () => row.heard.Add("start");
            Transitions.OnTransitionTo += index => row.heard.Add($"to:{row.Names[index]}");
            Transitions.SceneChangeCompleted += () => row.heard.Add("completed");
            set?.Invoke(Transitions);
        }
    }

    sealed class Place(Row row, string name) : Mobbi.AbstractSubScene
    {
        protected override bool SharesLand => row.sharesLand;

        protected override void Build()
        {
            if (row.broken.Contains(name)) throw new InvalidOperationException($"{name} is broken");
            Entering += () => row.heard.Add($"{name}:in");
            Arrived += () => row.heard.Add($"{name}:reached");
            Leaving += () => row.heard.Add($"{name}:left");
            row.settings.GetValueOrDefault(name)?.Invoke(Data);
        }
    }
}
