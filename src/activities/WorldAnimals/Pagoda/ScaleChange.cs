namespace Mobbi.WorldAnimals;

/// <summary>Linear animation of a star's scale.</summary>
/// <param name="StartTime">Start of the animation, in seconds of game time.</param>
readonly record struct ScaleChange(float From, float To, double StartTime)
{
    /// <summary>Returns the star's current scale.</summary>
    /// <param name="duration">Duration of the animation, in seconds.</param>
    public float GetScale(float duration)
    {
        float elapsed = (float)(Time.Now - StartTime);
        return Blend.Lerp(From, To, elapsed / duration);
    }

    public bool IsCompleteAt(float scale) => To <= From ? scale <= To : scale >= To;
}
