using System.Globalization;
using Toybox.Synth;

namespace Toybox.Engine.Tests;

/// <summary>
/// Test double for the sound library, with test tones. The start of a sound's name determines its <see cref="TestSoundCategory"/>, and the
/// end its length: "tone_2" lasts two seconds, "vo" is a voice of one second, and "hum_loop" is a loop. "mus_f" is music in the key of F.
/// </summary>
sealed class TestSoundLibrary : ISoundLibrary
{
    // Prefix of events that play a sound. The rest of the event's name is the name of the sound.
    const string PlayEventPrefix = "play_";

    readonly Dictionary<string, SoundClip> clips = [];

    public List<string> HandledEvents { get; } = [];

    /// <summary>Starts the world, and replaces the app's sound library with a new test double.</summary>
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
        var category = TestSoundCategory.Find(name);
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

    public bool HasEvent(string name) => name.StartsWith(PlayEventPrefix);

    public void HandleEvent(string name, Transform? from)
    {
        HandledEvents.Add(name);
        if (HasEvent(name)) Sound.Play(name[PlayEventPrefix.Length..], from);
    }

    /// <summary>Creates a test tone clip without adding it to the library.</summary>
    public static SoundClip CreateTone(double seconds) => new("tone", SynthesiseTone(seconds, loops: false));

    /// <summary>Generates a sine wave with an amplitude of .5 and a whole number of periods, so that it can loop seamlessly.</summary>
    /// <param name="pitch">Frequency, in hertz.</param>
    public static Audio SynthesiseTone(double seconds, bool loops, double pitch = 200) =>
        new((Oscillator.Sine(seconds, pitch) * .5).Samples) { Loops = loops };

    static bool IsLoop(string name) => name.EndsWith("loop");

    static double GetSeconds(string name) =>
        double.TryParse(name.Split('_')[^1], CultureInfo.InvariantCulture, out double seconds) ? seconds : 1;

    static SoundClip CreateClip(string name)
    {
        var category = TestSoundCategory.Find(name);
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
}
