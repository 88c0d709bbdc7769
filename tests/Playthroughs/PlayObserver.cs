namespace Toybox.Playthroughs;

/// <summary>
/// Records what happens during a playthrough: which conditions have been true in any frame, and which sounds have started.
/// </summary>
sealed class PlayObserver
{
    readonly List<WatchedCondition> watchedConditions = [];
    readonly List<string> playedSounds = [];

    /// <summary>Returns a function that checks whether a condition has been true in any frame since this call.</summary>
    public Func<bool> Watch(Func<bool> condition)
    {
        var watched = new WatchedCondition(condition);
        watched.Update();
        watchedConditions.Add(watched);
        return () => watched.HasBeenTrue;
    }

    /// <summary>Returns a function that checks whether any sound whose name contains the given text has started since this call.</summary>
    public Func<bool> ListenFor(string sound)
    {
        int firstIndex = playedSounds.Count;
        Predicate<string> isRequested = played => played.Contains(sound, StringComparison.OrdinalIgnoreCase);
        return Watch(() => playedSounds.FindIndex(firstIndex, isRequested) >= 0);
    }

    /// <summary>Updates all watched conditions. Must be called once per frame.</summary>
    public void Update()
    {
        foreach (var condition in watchedConditions) condition.Update();
    }

    public void AddSound(string name) => playedSounds.Add(name);

    /// <summary>Stops watching all conditions.</summary>
    public void Clear() => watchedConditions.Clear();

    /// <summary>Condition that is checked every frame until it becomes true.</summary>
    sealed class WatchedCondition(Func<bool> condition)
    {
        public bool HasBeenTrue { get; private set; }

        public void Update() => HasBeenTrue = HasBeenTrue || condition();
    }
}
