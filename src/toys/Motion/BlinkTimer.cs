namespace Toybox.Toys.Motion;

/// <summary>Timer that makes a toy blink every few seconds, and on demand.</summary>
sealed class BlinkTimer(ToyRandom random)
{
    static readonly FloatRange pauseSeconds = (2, 4.4f);

    float secondsLeft = random.Next((0, 4));

    /// <summary>Advances the timer. Returns true if the toy should blink in this frame.</summary>
    /// <param name="seconds">Time since the last call, in seconds.</param>
    public bool Advance(float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft >= 0) return false;
        secondsLeft = random.Next(pauseSeconds);
        return true;
    }

    /// <summary>Makes the next call of <see cref="Advance"/> trigger a blink.</summary>
    public void BlinkSoon() => secondsLeft = MathF.Min(secondsLeft, 0);
}
