namespace Mobbi.UI;

/// <summary>
/// Controls the volume of the title screen's music. The music fades in, becomes quieter while another screen covers the title screen, and
/// fades out.
/// </summary>
sealed class TitleMusic(SoundSource loop)
{
    // Fade-out duration when the title screen is closed, in seconds.
    const float FadeOutSeconds = 1;

    // Duration of all other fades, in seconds.
    const float FadeSeconds = .25f;

    /// <summary>Starts the music and fades it in.</summary>
    public void FadeIn() => loop.FadeIn(FadeSeconds);

    /// <summary>Changes the volume gradually. Has no effect if the music is not playing.</summary>
    public void FadeTo(float volume) => loop.FadeIfPlaying(volume, FadeSeconds);

    /// <summary>Fades the music out, and then stops it.</summary>
    public void FadeOut() => loop.FadeOut(FadeOutSeconds);
}
