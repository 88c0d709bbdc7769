namespace Toybox;

/// <summary>Play counts and loudness of the short sounds that were audible.</summary>
public sealed class SoundStatistics
{
    /// <summary>Minimum gain for a sound to count as audible (-34 dB).</summary>
    const float MinAudibleGain = .02f;

    readonly HashSet<PlayingSound> counted = [.. Sound.Playing];
    readonly Dictionary<string, Entry> heard = [];

    /// <summary>Play count and total power of all short sounds with the same name.</summary>
    /// <param name="IsVoice">Whether the sound is a voice or a hint.</param>
    /// <param name="Power">Sum of the linear sound powers; see <see cref="SoundClip.Power"/>.</param>
    public readonly record struct Entry(string Name, int Count, bool IsVoice, double Power)
    {
        /// <summary>Average loudness, in LUFS.</summary>
        public double Loudness => 10 * Math.Log10(Power / Count + 1e-9);

        public override string ToString() => $"{Count} x {Name}";
    }

    /// <summary>Statistics for each audible sound, most frequent first.</summary>
    public IEnumerable<Entry> Heard => heard.Values.OrderByDescending(static entry => entry.Count);

    public int Voices => heard.Values.Where(static entry => entry.IsVoice).Sum(static entry => entry.Count);

    /// <summary>Counts sounds that have become audible since the last call. Must be called after each world step.</summary>
    public void Update()
    {
        foreach (var sound in Sound.Playing)
        {
            bool isHeard = sound is { IsShort: true, IsSilencedByOthers: false, CurrentGain: > MinAudibleGain };
            if (!isHeard || !counted.Add(sound)) continue;
            heard.TryGetValue(sound.Name, out var entry);
            bool isVoice = sound.Clip.HasCooldown || sound.Clip.Kind == SoundKind.Voice;
            double power = sound.Clip.Power * sound.CurrentGain * sound.CurrentGain;
            heard[sound.Name] = new(sound.Name, entry.Count + 1, isVoice, entry.Power + power);
        }
    }
}
