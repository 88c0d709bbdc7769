using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>An activity of plain sub-scenes, A, B, C and so on, with a list of all that its parts are told.</summary>
sealed class TestActivity
{
    public readonly List<string> events = [];

    readonly Dictionary<string, Action<TransitionData>> settings = [];

    /// <summary>Names of sub-scenes that cannot be built.</summary>
    public readonly HashSet<string> brokenSubScenes = [];

    /// <summary>Its places stand side by side, and one camera travels along.</summary>
    public bool sharesLandscape = true;

    /// <param name="set">Changes the system before it begins.</param>
    public TestActivity(int count, Action<TransitionSystem>? set = null)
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

    public TestActivity With(string name, Action<TransitionData> set)
    {
        settings[name] = set;
        return this;
    }

    /// <summary>Opens it and waits until the child can play.</summary>
    public PlaySession Open() => PlaySession.Open("Row").WaitUntil(() => IsStill);

    /// <summary>What has been said since the last question.</summary>
    public string TakeEvents()
    {
        string all = string.Join(' ', events);
        events.Clear();
        return all;
    }

    sealed class Main(TestActivity row, Action<TransitionSystem>? set) : ActivityScene
    {
        protected override void Build()
        {
            Transitions.SceneChanged += () => row.events.Add("changed");
            Transitions.OnTransitionStart += () => row.events.Add("start");
            Transitions.OnTransitionTo += index => row.events.Add($"to:{row.Names[index]}");
            Transitions.SceneChangeCompleted += () => row.events.Add("completed");
            set?.Invoke(Transitions);
        }
    }

    sealed class Place(TestActivity row, string name) : Mobbi.AbstractSubScene
    {
        protected override bool SharesLandscape => row.sharesLandscape;

        protected override void Build()
        {
            if (row.brokenSubScenes.Contains(name)) throw new InvalidOperationException($"{name} is broken");
            Entering += () => row.events.Add($"{name}:in");
            Arrived += () => row.events.Add($"{name}:reached");
            Leaving += () => row.events.Add($"{name}:left");
            row.settings.GetValueOrDefault(name)?.Invoke(Data);
        }
    }
}
