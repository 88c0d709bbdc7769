namespace Toybox.Toys.Motion;

/// <summary>Decides when a toy blinks: every few seconds, and whenever it turns its head.</summary>
sealed class BlinkTimer(ToyRandom random)
{
    static readonly FloatRange pauseSeconds = (2, 4.4f);

    float secondsLeft = random.Next((0, 4));

    /// <summary>Advances the timer by one frame, and returns whether the toy blinks in this frame.</summary>
    public bool Advance(float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft >= 0) return false;
        secondsLeft = random.Next(pauseSeconds);
        return true;
    }

    /// <summary>Makes the toy blink in the next frame.</summary>
    public void BlinkSoon() => secondsLeft = MathF.Min(secondsLeft, 0);
}
