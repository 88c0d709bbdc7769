namespace Toybox.Playthroughs;

/// <summary>Two taps at the same position.</summary>
/// <param name="Position">Screen position of the taps.</param>
/// <param name="Pause">Time between the taps, in seconds.</param>
/// <param name="FinalPause">Time to wait after the second tap, in seconds.</param>
readonly record struct TapPair(Vector2 Position, float Pause, float FinalPause)
{
    public void Play(TrialRun run)
    {
        Tap(run);
        run.Simulate(Pause);
        Tap(run);
        run.Simulate(FinalPause);
    }

    void Tap(TrialRun run)
    {
        Pointers.Press(TapRecording.FingerId, Position);
        run.Simulate(TapRecording.TapSeconds);
        Pointers.Release(TapRecording.FingerId);
    }
}
