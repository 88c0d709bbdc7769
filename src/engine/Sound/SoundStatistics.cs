namespace Toybox;

/// <summary>Counts what is really heard, by name.</summary>
public sealed class SoundStatistics
{
    /// <summary>34 dB down.</summary>
    const float MinAudibleGain = .02f;

    readonly HashSet<PlayingSound> known = [.. Sound.Playing];
    readonly Dictionary<string, Entry> heard = [];

    /// <summary>All short sounds of one name.</summary>
    /// <param name="IsVoice">Somebody says it, or it is a hint.</param>
    /// <param name="Power">Of all of them, added up.</param>
    public readonly record struct Entry(string Name, int Count, bool IsVoice, double Power)
    {
        /// <summary>On average, in LUFS.</summary>
        public double Loudness => 10 * Math.Log10(Power / Count + 1e-9);

        public override string ToString() => $"{Count} x {Name}";
    }

    /// <summary>The most frequent first.</summary>
    public IEnumerable<Entry> Heard => heard.Values.OrderByDescending(static entry => entry.Count);

    public int Voices => heard.Values.Where(static entry => entry.IsVoice).Sum(static entry => entry.Count);

    /// <summary>To be called after each step.</summary>
    public void Update()
    {
        foreach (var sound in Sound.Playing)
        {
            if (sound is not { IsShort: true, IsSuppressed: false, CurrentGain: > MinAudibleGain } || !known.Add(sound)) continue;
            heard.TryGetValue(sound.Name, out var before);
            double power = sound.Clip.Power * sound.CurrentGain * sound.CurrentGain;
            heard[sound.Name] =
                new(sound.Name, before.Count + 1, sound.Clip.Cooldown > 0 || sound.Clip.Kind == SoundKind.Voice, before.Power + power);
        }
    }
}
