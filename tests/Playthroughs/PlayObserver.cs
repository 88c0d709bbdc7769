namespace Toybox.Playthroughs;

/// <summary>Observes a playthrough: checks whether conditions have been true at any time, and which sounds have started.</summary>
sealed class PlayObserver
{
    readonly List<Action> watches = [];
    readonly List<string> playedSounds = [];

    /// <summary>Returns a function that checks whether a condition has been true in any frame since this call.</summary>
    public Func<bool> Watch(Func<bool> condition)
    {
        bool hasHappened = condition();
        watches.Add(() => hasHappened = hasHappened || condition());
        return () => hasHappened;
    }

    /// <summary>Returns a function that checks whether a sound with the given text in its name has started since this call.</summary>
    public Func<bool> ListenFor(string sound)
    {
        int nextSoundIndex = playedSounds.Count;
        return Watch(() =>
        {
            while (nextSoundIndex < playedSounds.Count)
            {
                string played = playedSounds[nextSoundIndex];
                nextSoundIndex++;
                if (played.Contains(sound, StringComparison.OrdinalIgnoreCase)) return true;
            }
            return false;
        });
    }

    /// <summary>Updates all watched conditions. Must be called once per frame.</summary>
    public void Update()
    {
        foreach (var watch in watches) watch();
    }

    public void AddSound(string name) => playedSounds.Add(name);

    /// <summary>Stops watching all conditions.</summary>
    public void Clear() => watches.Clear();
}
