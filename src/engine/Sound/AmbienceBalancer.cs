namespace Toybox;

/// <summary>
/// Raises the volume of the ambience by 8 dB while there is no music. Otherwise, such a scene would be only half as loud as others.
/// </summary>
sealed class AmbienceBalancer
{
    const float GainWithoutMusic = 2.5f;
    const float FadeDownSeconds = 1;
    const float FadeUpSeconds = 3;

    FadingGain gain = new(initial: 1, range: GainWithoutMusic - 1);

    /// <summary>Volume factor for the ambience.</summary>
    public float Gain => gain.Value;

    /// <summary>Updates the gain for the sounds that are playing. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        bool hasMusic = playing.Exists(static sound => sound.IsAudibleMusic);
        if (hasMusic) gain.MoveTowards(1, FadeDownSeconds);
        else gain.MoveTowards(GainWithoutMusic, FadeUpSeconds);
    }
}
