namespace Toybox.Toys.Motion;

/// <summary>Timer that makes a toy blink every few seconds, and whenever the toy turns its head.</summary>
sealed class BlinkTimer(ToyRandom random)
{
    static readonly FloatRange pauseSeconds = (2, 4.4f);

    float secondsLeft = random.Next((0, 4));

    /// <summary>Advances the timer. Returns true if the toy should blink now.</summary>
    /// <param name="seconds">Time since the last call.</param>
    public bool Advance(float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft >= 0) return false;
        secondsLeft = random.Next(pauseSeconds);
        return true;
    }

    /// <summary>Makes the toy blink at the next call of <see cref="Advance"/>.</summary>
    public void BlinkSoon() => secondsLeft = MathF.Min(secondsLeft, 0);
}
