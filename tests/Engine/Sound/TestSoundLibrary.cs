using System.Globalization;
using Toybox.Synth;

namespace Toybox.Engine.Tests;

/// <summary>
/// Test double of the sound library, with test tones. The name of a sound determines its properties: "tone_2" lasts two seconds, and
/// "hum_loop" is a loop. "vo" is a voice, "vo_talk" small talk, "step" a footstep, "prompt" an idle prompt, "fanfare" a sound in the key of
/// the music, and "mus_f" music in F. "pop" has three variants.
/// </summary>
sealed class TestSoundLibrary : ISoundLibrary
{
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

    public SoundTraits GetTraits(string name) => new(
        GetKind(name),
        Loops: name.EndsWith("loop"),
        VariantCount: name.StartsWith("pop") ? 3 : 1,
        Bus: name.StartsWith("train") ? "Train" : null);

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

    /// <summary>Creates a tone that is not in the library.</summary>
    public static SoundClip CreateTone(double seconds) => new("tone", Tone(seconds, loops: false));

    /// <summary>Generates a sine wave with an amplitude of .5. It consists of whole periods, so that it can loop.</summary>
    /// <param name="pitch">Frequency, in hertz.</param>
    public static Audio Tone(double seconds, bool loops, double pitch = 200) =>
        new((Oscillator.Sine(seconds, pitch) * .5).Samples) { Loops = loops };

    static SoundKind GetKind(string name)
    {
        if (name.StartsWith("vo")) return SoundKind.Voice;
        return name.StartsWith("mus") ? SoundKind.Music : SoundKind.Effect;
    }

    SoundClip CreateClip(string name)
    {
        var traits = GetTraits(name);
        bool isQuiet = name.StartsWith("step") || name.StartsWith("vo_talk");
        double seconds = double.TryParse(name.Split('_')[^1], CultureInfo.InvariantCulture, out double number) ? number : 1;
        return new(name, () => Tone(seconds, traits.Loops), traits.Loops, traits.Kind)
        {
            VariantCount = traits.VariantCount,
            Cooldown = name.StartsWith("vo") ? 30 : 0,
            BackgroundVolume = isQuiet ? .4f : 1,
            IsInvitation = name.StartsWith("prompt"),
            MatchesMusicKey = name.StartsWith("fanfare"),
        };
    }
}
