using System.Globalization;
using Toybox.Synth;

namespace Toybox.Engine.Tests;

/// <summary>
/// Test double of the sound library, with test tones. The beginning of a sound's name determines its category, and the end its length:
/// "tone_2" lasts two seconds, "vo" is a voice of one second, and "hum_loop" is a loop. "mus_f" is music in the key of F.
/// </summary>
sealed class TestSoundLibrary : ISoundLibrary
{
    const float VoiceCooldown = 30;
    const float QuietVolume = .4f;

    static readonly Category defaultCategory = new(Prefix: "");

    // The first category with a matching prefix applies.
    static readonly Category[] categories =
    [
        new("vo_talk", SoundKind.Voice) { Cooldown = VoiceCooldown, BackgroundVolume = QuietVolume },
        new("vo", SoundKind.Voice) { Cooldown = VoiceCooldown },
        new("mus", SoundKind.Music),
        new("step") { BackgroundVolume = QuietVolume },
        new("prompt") { IsInvitation = true },
        new("fanfare") { MatchesMusicKey = true },
        new("pop") { VariantCount = 3 },
        new("train") { Bus = "Train" },
    ];

    readonly Dictionary<string, SoundClip> clips = [];

    public List<string> HandledEvents { get; } = [];

    /// <summary>Starts the world with this sound library instead of the app's own.</summary>
    public static TestSoundLibrary Install()
    {
        World.Start();
        var library = new TestSoundLibrary();
        Sound.Library = library;
        return library;
    }

    public void WarmUp() { }

    public SoundTraits GetTraits(string name)
    {
        var category = FindCategory(name);
        return new(category.Kind, IsLoop(name), category.VariantCount, category.Bus);
    }

    public SoundClip Find(string name, int take)
    {
        string key = $"{name} {take}";
        if (clips.TryGetValue(key, out var existing)) return existing;
        var clip = CreateClip(name);
        clips.Add(key, clip);
        return clip;
    }

    public int GetMusicKey(string tune) => tune.Split('_') switch
    {
        ["mus", "f", ..] => 5,
        ["mus", "g", ..] => 7,
        _ => 0,
    };

    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) => [];

    public bool HasEvent(string name) => name.StartsWith("play_");

    public void HandleEvent(string name, Transform? from)
    {
        HandledEvents.Add(name);
        if (name.StartsWith("play_")) Sound.Play(name[5..], from);
    }

    /// <summary>Creates the clip of a tone that is not in the library.</summary>
    public static SoundClip CreateTone(double seconds) => new("tone", SynthesiseTone(seconds, loops: false));

    /// <summary>Generates a sine wave with an amplitude of .5. It consists of whole periods, so that it can loop.</summary>
    /// <param name="pitch">Frequency, in hertz.</param>
    public static Audio SynthesiseTone(double seconds, bool loops, double pitch = 200) =>
        new((Oscillator.Sine(seconds, pitch) * .5).Samples) { Loops = loops };

    static Category FindCategory(string name) =>
        Array.Find(categories, category => name.StartsWith(category.Prefix)) ?? defaultCategory;

    static bool IsLoop(string name) => name.EndsWith("loop");

    static double GetSeconds(string name) =>
        double.TryParse(name.Split('_')[^1], CultureInfo.InvariantCulture, out double seconds) ? seconds : 1;

    static SoundClip CreateClip(string name)
    {
        var category = FindCategory(name);
        double seconds = GetSeconds(name);
        bool loops = IsLoop(name);
        return new(name, () => SynthesiseTone(seconds, loops), loops, category.Kind)
        {
            VariantCount = category.VariantCount,
            Cooldown = category.Cooldown,
            BackgroundVolume = category.BackgroundVolume,
            IsInvitation = category.IsInvitation,
            MatchesMusicKey = category.MatchesMusicKey,
        };
    }

    /// <summary>Properties of all sounds whose names begin with a prefix.</summary>
    sealed record Category(string Prefix, SoundKind Kind = SoundKind.Effect)
    {
        public int VariantCount { get; init; } = 1;

        public string? Bus { get; init; }

        /// <inheritdoc cref="SoundClip.Cooldown"/>
        public float Cooldown { get; init; }

        /// <inheritdoc cref="SoundClip.BackgroundVolume"/>
        public float BackgroundVolume { get; init; } = 1;

        public bool IsInvitation { get; init; }

        public bool MatchesMusicKey { get; init; }
    }
}
