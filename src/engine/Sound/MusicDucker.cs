namespace Toybox;

/// <summary>Ducks the music by 4 dB while a character is speaking.</summary>
sealed class MusicDucker
{
    const float DuckedGain = .63f;
    const float FadeDownSeconds = .25f;
    const float FadeUpSeconds = 4;

    // Time for which the music remains ducked after a word, so that it does not rise between two words.
    const float PauseSeconds = 1;

    // Gains above which a voice counts as heard, and is not only part of the background.
    const float MinLimiterGain = .5f;
    const float MinVoiceGain = .05f;

    FadingGain gain = new(initial: 1, range: 1 - DuckedGain);
    float secondsWithoutVoice = PauseSeconds;

    /// <summary>Current volume multiplier for the music.</summary>
    public float Gain => gain.Value;

    /// <summary>Fades the gain down or up, depending on whether a character is speaking. Called once per frame.</summary>
    public void Step(List<PlayingSound> playing)
    {
        secondsWithoutVoice += Time.FrameSeconds;
        foreach (var sound in playing)
            if (IsHeardSpeaking(sound)) secondsWithoutVoice = 0;
        if (secondsWithoutVoice < PauseSeconds) gain.MoveTowards(DuckedGain, FadeDownSeconds);
        else gain.MoveTowards(1, FadeUpSeconds);
    }

    static bool IsHeardSpeaking(PlayingSound sound) =>
        sound is { IsPlaying: true, IsSilencedByOthers: false, LimiterGain: > MinLimiterGain, CurrentGain: > MinVoiceGain, IsSpoken: true };
}
