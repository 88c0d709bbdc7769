using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test activity whose sub-scenes are called A, B, C and so on. Records all transition events.</summary>
sealed class TestActivity
{
    public enum SubSceneEvent { Entered, Reached, Left }

    public readonly List<string> events = [];

    /// <summary>Log of the events that all sub-scenes have raised, oldest first.</summary>
    public readonly List<(string SubScene, SubSceneEvent Event)> subSceneEvents = [];

    /// <summary>Names of the sub-scenes that throw an exception when they are built.</summary>
    public readonly HashSet<string> brokenSubScenes = [];

    public Landscape landscape = Landscape.Shared;

    readonly Dictionary<string, Action<TransitionData>> settings = [];

    /// <summary>Registers the test activity. Call <see cref="Open"/> to open it.</summary>
    /// <param name="configure">Changes the transition system before it starts, or null.</param>
    /// <param name="count">Number of sub-scenes.</param>
    public TestActivity(int count, Action<TransitionSystem>? configure = null)
    {
        Names = [.. Enumerable.Range(0, count).Select(i => $"{(char)('A' + i)}")];
        (string Name, Func<Mobbi.AbstractSubScene> Create)[] subScenes = [.. Names.Select(GetFactory)];
        PlaySet.Register("Row", () => new TestActivityScene(this, configure), subScenes);

        (string, Func<Mobbi.AbstractSubScene>) GetFactory(string name) => (name, () => new TestSubScene(this, name));
    }

    public string[] Names { get; }

    public TransitionSystem System => TransitionSystem.Instance!;

    /// <summary>Names of the loaded sub-scenes, joined without a separator.</summary>
    public string Loaded => string.Concat(Names.Where(name => Scenes.Find($"Row/{name}") is not null));

    /// <summary>Whether no transition is in progress and no sub-scene is being loaded.</summary>
    public bool IsIdle => !System.transitionInProgress && !System.loadingScenesInProgress;

    /// <summary>Registers a callback that configures the transition data of a sub-scene while the sub-scene is being built.</summary>
    public TestActivity With(string name, Action<TransitionData> configure)
    {
        settings[name] = configure;
        return this;
    }

    /// <summary>Opens the test activity and waits until the player can use it.</summary>
    public PlaySession Open() => PlaySession.Open("Row").WaitUntil(() => IsIdle);

    /// <summary>Returns the transition events since the last call, and clears them.</summary>
    public string[] TakeEvents()
    {
        string[] all = [.. events];
        events.Clear();
        return all;
    }

    sealed class TestActivityScene(TestActivity activity, Action<TransitionSystem>? configure) : ActivityScene
    {
        protected override void Build()
        {
            Transitions.SceneChanged += () => activity.events.Add(nameof(Transitions.SceneChanged));
            Transitions.OnTransitionStart += () => activity.events.Add(nameof(Transitions.OnTransitionStart));
            Transitions.OnTransitionTo += index => activity.events.Add($"{nameof(Transitions.OnTransitionTo)} {activity.Names[index]}");
            Transitions.SceneChangeCompleted += () => activity.events.Add(nameof(Transitions.SceneChangeCompleted));
            configure?.Invoke(Transitions);
        }
    }

    sealed class TestSubScene(TestActivity activity, string name) : Mobbi.AbstractSubScene
    {
        protected override bool SharesLandscape => activity.landscape == Landscape.Shared;

        protected override void Build()
        {
            if (activity.brokenSubScenes.Contains(name)) throw new InvalidOperationException($"{name} is broken");
            Entering += () => AddEvent(SubSceneEvent.Entered);
            Arrived += () => AddEvent(SubSceneEvent.Reached);
            Leaving += () => AddEvent(SubSceneEvent.Left);
            activity.settings.GetValueOrDefault(name)?.Invoke(ViewSettings);
        }

        void AddEvent(SubSceneEvent subSceneEvent)
        {
            activity.subSceneEvents.Add((name, subSceneEvent));
            activity.events.Add($"{name} {subSceneEvent}");
        }
    }
}
