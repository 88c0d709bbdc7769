namespace Mobbi.UI;

/// <summary>Fades the title screen's music in and out, and lowers its volume while another screen covers the title screen.</summary>
sealed class TitleMusic(SoundSource loop)
{
    // Fade-out duration when the title screen is closed, in seconds.
    const float FadeOutSeconds = 1;

    // Duration of all other fades, in seconds.
    const float FadeSeconds = .25f;

    /// <summary>Starts the music and fades it in.</summary>
    public void FadeIn() => loop.FadeIn(FadeSeconds);

    /// <summary>Fades the music to the given volume. Has no effect if it is not playing.</summary>
    public void FadeTo(float volume) => loop.FadeIfPlaying(volume, FadeSeconds);

    /// <summary>Fades out the music and then stops it.</summary>
    public void FadeOut() => loop.FadeOut(FadeOutSeconds);
}
