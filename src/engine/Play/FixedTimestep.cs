namespace Toybox;

/// <summary>Fixed timestep accumulator: converts the variable frame time to a whole number of simulation steps.</summary>
sealed class FixedTimestep
{
    /// <summary>Maximum frame time that is simulated, in seconds. Any excess is discarded.</summary>
    public const double MaxFrameSeconds = .25;

    // Relative difference up to which the frame rate of the display counts as equal to the simulation rate.
    const double FrameRateTolerance = .03;

    // Factor by which the remainder shrinks in each frame if both rates are equal.
    const double RemainderDecay = .8;

    // Number of steps that are due but have not been taken. It is between -0.5 and 0.5 after each call.
    double remainder;

    /// <summary>Adds the elapsed time and returns the number of simulation steps that are now due.</summary>
    /// <param name="seconds">Time since the previous call, in seconds.</param>
    public int TakeSteps(double seconds)
    {
        double elapsedSteps = Math.Clamp(seconds, 0, MaxFrameSeconds) / Time.FrameSeconds;
        remainder += elapsedSteps;
        int steps = Math.Max((int)Math.Round(remainder), 0);
        remainder -= steps;
        // If both rates are equal, each frame gets exactly one step, even if the frame times vary a little.
        bool hasEqualRate = Math.Abs(elapsedSteps - 1) < FrameRateTolerance;
        if (hasEqualRate) remainder *= RemainderDecay;
        return steps;
    }
}
