namespace Toybox;

/// <summary>Prevents a character from saying two phrases at the same time.</summary>
static class SpeechRules
{
    /// <summary>Whether any of the playing sounds is the audible voice of the given character.</summary>
    public static bool IsAnySaid(List<PlayingSound> playing, Transform speaker)
    {
        foreach (var sound in playing)
            if (IsSaying(speaker, sound)) return true;
        return false;
    }

    static bool IsSaying(Transform speaker, PlayingSound sound) =>
        sound is { IsPlaying: true, IsSilencedByOthers: false, IsSpoken: true } && sound.Emitter == speaker;

    /// <summary>
    /// Silences either a new phrase or the phrase that its speaker is already saying. A new phrase silences the old one, unless the new one
    /// is only a quiet remark. If both are the same, the old one continues, because a cheer that restarts repeatedly would stutter.
    /// </summary>
    public static void Interrupt(List<PlayingSound> playing, PlayingSound next)
    {
        if (next is not { Emitter: { } speaker, IsSilencedByOthers: false, IsSpoken: true }) return;
        foreach (var sound in playing)
        {
            if (!IsSaying(speaker, sound)) continue;
            bool isSamePhrase = sound.Clip.Name == next.Clip.Name && !sound.IsEnding;
            bool continues = isSamePhrase ? sound.LimiterGain >= next.LimiterGain : sound.LimiterGain > next.LimiterGain;
            if (continues) next.IsSilencedByOthers = true;
            else sound.IsSilencedByOthers = true;
        }
    }
}
