namespace Toybox.Toys.People;

/// <summary>Playback of a sound script while a figure is in an animator state. Determines which sounds are due.</summary>
sealed class FigureSoundRun(FigureSoundScript script, AnimatorState state)
{
    float elapsed;
    int nextCue;

    public FigureSoundScript Script => script;

    public AnimatorState State => state;

    /// <summary>Returns the next sound that is due, or null if there is none yet.</summary>
    public FigureSoundScript.Cue? TakeDueCue()
    {
        if (nextCue == script.Cues.Length || script.Cues[nextCue].Seconds > elapsed) return null;
        return script.Cues[nextCue++];
    }

    /// <summary>Advances the timer, and starts again from the first sound if the script repeats.</summary>
    public void Advance(float seconds)
    {
        elapsed += seconds;
        if (elapsed < script.Interval) return;
        elapsed = 0;
        nextCue = 0;
    }
}
