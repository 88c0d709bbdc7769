namespace Toybox.Toys.People;

/// <summary>Timer that tells when the sounds of a script are due, while a figure is in an animator state.</summary>
sealed class FigureSoundRun(FigureSoundScript script, AnimatorState state)
{
    float elapsed;
    int nextCue;

    public FigureSoundScript Script => script;

    public AnimatorState State => state;

    /// <summary>Returns the next sound whose time has come, or null if no further sound is due yet.</summary>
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
