namespace Toybox;

/// <summary>
/// Boosts the ambience by 8 dB while no music is playing. Otherwise, scenes without music would be only half as loud as others.
/// </summary>
sealed class AmbienceBalancer
{
    const float GainWithoutMusic = 2.5f;
    const float FadeDownSeconds = 1;
    const float FadeUpSeconds = 3;

    FadingGain gain = new(initial: 1, range: GainWithoutMusic - 1);

    /// <summary>Current volume multiplier for the ambience.</summary>
    public float Gain => gain.Value;

    /// <summary>Fades the gain up or down, depending on whether music is playing. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        bool hasMusic = playing.Exists(static sound => sound.IsAudibleMusic);
        if (hasMusic) gain.MoveTowards(1, FadeDownSeconds);
        else gain.MoveTowards(GainWithoutMusic, FadeUpSeconds);
    }
}
