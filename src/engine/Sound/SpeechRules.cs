namespace Toybox;

/// <summary>Prevents characters from talking over themselves.</summary>
static class SpeechRules
{
    /// <summary>Whether the given character is audibly speaking.</summary>
    public static bool IsAnySaid(List<PlayingSound> playing, Transform speaker)
    {
        foreach (var sound in playing)
            if (IsSaying(speaker, sound)) return true;
        return false;
    }

    static bool IsSaying(Transform speaker, PlayingSound sound) =>
        sound is { IsPlaying: true, IsSilencedByOthers: false, IsSpoken: true } && sound.Emitter == speaker;

    /// <summary>
    /// Resolves overlapping speech of one character. A new phrase silences the current one, unless the new one is only a quiet remark. If
    /// both are the same, the current one continues, so that a repeatedly triggered cheer does not stutter.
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
