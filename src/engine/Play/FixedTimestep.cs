namespace Toybox;

/// <summary>Turns the uneven times between pictures into whole steps of play.</summary>
sealed class FixedTimestep
{
    /// <summary>In seconds. What a stall takes beyond that is lost, not replayed.</summary>
    public const double MaxFrameSeconds = .25;

    double due;

    /// <summary>How many steps play has to make after so many seconds.</summary>
    public int TakeSteps(double seconds)
    {
        double passed = Math.Clamp(seconds, 0, MaxFrameSeconds) / Time.Step;
        due += passed;
        int steps = Math.Max((int)Math.Round(due), 0);
        due -= steps;
        // A display of about our own rate gets one step a picture, though its times tremble.
        if (Math.Abs(passed - 1) < .03) due *= .8;
        return steps;
    }
}
