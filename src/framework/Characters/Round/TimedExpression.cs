namespace Mobbi;

/// <summary>Facial expression that is shown for a limited time, followed by a smile. The default value has already expired.</summary>
/// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
/// <param name="seconds">Duration of the expression, in seconds.</param>
/// <param name="smileSeconds">Duration of the smile, in seconds.</param>
readonly struct TimedExpression(Vector3 expression, float seconds, float smileSeconds)
{
    // Half a frame is subtracted, so that rounding errors do not add a frame.
    readonly double smileStart = Time.Now + seconds - Time.FrameSeconds / 2;

    /// <summary>Facial expression to show right now, or null if it has expired.</summary>
    public Vector3? Current
    {
        get
        {
            if (Time.Now >= smileStart + smileSeconds) return null;
            return Time.Now < smileStart ? expression : HumanExpression.Smiling;
        }
    }
}
