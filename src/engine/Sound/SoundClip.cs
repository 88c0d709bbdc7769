using Toybox.Synth;

namespace Toybox;

/// <summary>
/// Sound or tune that can be played. Most clips are generated on first use, and reading their length may have to wait for this.
/// </summary>
public sealed class SoundClip : ISharedOnCopy
{
    static readonly char[] digits = [.. "0123456789"];

    readonly SoundContent content;

    public SoundClip(string name, Audio audio) : this(name, () => audio, audio.Loops) => EnsureReady();

    public SoundClip(string name, Func<Audio> create, bool loops = false, SoundKind kind = SoundKind.Effect)
        : this(name, new SoundContent(name, create), loops, kind) { }

    public SoundClip(string name, Func<ITune> create, string? band = null)
        : this(name, new SoundContent(name, create), loops: true, SoundKind.Music) => SyncGroup = band;

    SoundClip(string name, SoundContent content, bool loops, SoundKind kind)
    {
        Name = name;
        BaseName = name.TrimEnd(digits);
        this.content = content;
        Loops = loops;
        Kind = kind;
    }

    /// <summary>Whether any clips that were queued with <see cref="QueuePreload"/> have not been generated yet.</summary>
    public static bool IsAnyPending => SoundContent.IsAnyQueued;

    public string Name { get; }

    /// <summary>
    /// Name without its trailing number. Clips that differ only in this number, such as "honk_01" and "honk_02", count as the same sound.
    /// </summary>
    internal string BaseName { get; }

    /// <summary>Whether the clip is a footstep. Footsteps are always played, but quietly.</summary>
    internal bool IsFootstep => BackgroundVolume < 1 && !HasCooldown;

    /// <summary>
    /// Whether the clip is a remark, such as a complaint: a voice line that is quieter in the background and is not repeated soon.
    /// </summary>
    internal bool IsRemark => BackgroundVolume < 1 && HasCooldown;

    public SoundKind Kind { get; }

    /// <summary>Whether the clip loops without a gap.</summary>
    public bool Loops { get; }

    /// <summary>
    /// Name of the sync group, or null. Clips in a sync group play in time with each other: a clip that starts later joins at the current
    /// position of the others.
    /// </summary>
    public string? SyncGroup { get; }

    /// <summary>Number of variants: slightly different takes of the sound that are played in turn.</summary>
    public int VariantCount { get; init; } = 1;

    /// <summary>
    /// Loudness of the clip as linear power, which can be summed over several sounds: 1 at 0 LUFS, 0.01 at -20 LUFS. 0 if it is unknown.
    /// </summary>
    public double Power { get; init; }

    /// <summary>Cooldown before a voice or hint is repeated while the player is inactive, in seconds. 0 for other sounds.</summary>
    public float Cooldown { get; init; }

    /// <summary>Whether the clip has a <see cref="Cooldown"/>. True for voices and hints.</summary>
    internal bool HasCooldown => Cooldown > 0;

    /// <summary>Volume multiplier for background characters, which the player is not currently playing with.</summary>
    public float BackgroundVolume { get; init; } = 1;

    /// <summary>
    /// Whether the clip is a call to action, which prompts the player to do something. Such clips are often played by a timer, regardless
    /// of what the player does.
    /// </summary>
    public bool IsInvitation { get; init; }

    /// <summary>Whether to transpose the clip to the key of the current music. Such clips are recorded in C and end on a chord.</summary>
    public bool MatchesMusicKey { get; init; }

    /// <summary>
    /// Approximate length in seconds, or null if it is unknown until the clip has been generated. With a known length, inaudible clips need
    /// not be generated.
    /// </summary>
    public float? ExpectedSeconds { get; init; }

    /// <summary>Exact length in sample frames, if it is known from an earlier run, or null.</summary>
    public int? KnownSampleCount { get; init; }

    public bool IsReady => content.IsReady;

    /// <summary>Whether <see cref="SampleCount"/> can be read without waiting.</summary>
    public bool IsLengthKnown => KnownSampleCount is not null || IsReady;

    /// <summary>Length in sample frames. If it is unknown, waits until the clip has been generated.</summary>
    public int SampleCount => KnownSampleCount ?? Data.SampleCount;

    public double Seconds => (double)SampleCount / Audio.SampleRate;

    /// <summary>Names of a tune's parts, such as instruments. Empty for other sounds.</summary>
    public IReadOnlyList<string> Parts => Data is ITune tune ? tune.Parts : [];

    internal Audio? ReadyAudio => content.ValueOrNull as Audio;

    internal ITune? ReadyTune => content.ValueOrNull as ITune;

    /// <summary>Recording or tune of the clip. Blocks until it has been generated.</summary>
    ISoundData Data => content.GetValue();

    /// <summary>Preloads the clip: generates it in the background. Has no effect if this has already begun.</summary>
    public Task Preload() => content.Preload();

    /// <summary>
    /// Queues the clip for generation in the background, with low priority. If it is needed earlier, it is generated immediately.
    /// </summary>
    public Task QueuePreload() => content.QueuePreload();

    /// <summary>Generates the clip now if necessary. Blocks until it is ready.</summary>
    internal void EnsureReady() => content.GetValue();

    public override string ToString() => Name;
}
