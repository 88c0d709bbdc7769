namespace Toybox.Toys.People;

/// <summary>Playback of a figure's sound script during an animator state. Keeps track of which sounds are due.</summary>
sealed class FigureSoundRun(FigureSoundScript script, AnimatorState state)
{
    float elapsed;
    int nextCue;

    public FigureSoundScript Script => script;

    public AnimatorState State => state;

    /// <summary>
    /// Returns the next sound cue if it is due, and otherwise null. Each cue is returned only once per run of the script.
    /// </summary>
    public FigureSoundScript.Cue? TakeDueCue()
    {
        if (nextCue == script.Cues.Length || script.Cues[nextCue].Seconds > elapsed) return null;
        return script.Cues[nextCue++];
    }

    /// <summary>Advances the timer, and restarts the script if it repeats.</summary>
    /// <param name="seconds">Time since the last call, in seconds.</param>
    public void Advance(float seconds)
    {
        elapsed += seconds;
        if (elapsed < script.Interval) return;
        elapsed = 0;
        nextCue = 0;
    }
}
