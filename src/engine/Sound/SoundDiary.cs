namespace Toybox;

/// <summary>Counts what is really heard, by name.</summary>
public sealed class SoundDiary
{
    /// <summary>34 dB down.</summary>
    const float Faint = .02f;

    readonly HashSet<PlayingSound> known = [.. Sound.Playing];
    readonly Dictionary<string, Entry> heard = [];

    /// <summary>All short sounds of one name.</summary>
    /// <param name="IsVoice">Somebody says it, or it is a hint.</param>
    /// <param name="Loudness">Of the loudest, in LUFS.</param>
    public readonly record struct Entry(string Name, int Times, bool IsVoice, double Loudness);

    /// <summary>The most frequent first.</summary>
    public IEnumerable<Entry> Heard => heard.Values.OrderByDescending(static entry => entry.Times);

    public int Voices => heard.Values.Where(static entry => entry.IsVoice).Sum(static entry => entry.Times);

    /// <summary>To be called after each step.</summary>
    public void Listen()
    {
        foreach (var sound in Sound.Playing)
        {
            if (sound is not { IsShort: true, IsDrowned: false, Loudness: > Faint } || !known.Add(sound)) continue;
            double loudness = 10 * Math.Log10(sound.Clip.Power * sound.Loudness * sound.Loudness + 1e-9);
            heard[sound.Name] = heard.TryGetValue(sound.Name, out var before)
                ? before with { Times = before.Times + 1, Loudness = Math.Max(before.Loudness, loudness) }
                : new(sound.Name, 1, sound.Clip.Rest > 0 || sound.Clip.Kind == SoundKind.Voice, loudness);
        }
    }
}
