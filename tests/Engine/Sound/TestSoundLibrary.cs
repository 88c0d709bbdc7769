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

    public void WarmUp() { }

    public SoundTraits GetTraits(string name)
    {
        var kind = SoundKind.Effect;
        if (name.StartsWith("vo")) kind = SoundKind.Voice;
        else if (name.StartsWith("mus")) kind = SoundKind.Music;
        return new(kind, name.EndsWith("loop"), VariantCount: name.StartsWith("pop") ? 3 : 1,
            Bus: name.StartsWith("train") ? "Train" : null);
    }

    public SoundClip Find(string name, int take)
    {
        string key = $"{name} {take}";
        if (clips.TryGetValue(key, out var existing)) return existing;
        var clip = CreateClip(name);
        clips.Add(key, clip);
        return clip;
    }

    SoundClip CreateClip(string name)
    {
        var traits = GetTraits(name);
        bool isQuiet = name.StartsWith("step") || name.StartsWith("vo_talk");
        bool loops = name.EndsWith("loop");
        double seconds = double.TryParse(name.Split('_')[^1], out double number) ? number : 1;
        return new(name, () => Tone(seconds, loops), loops, traits.Kind)
        {
            VariantCount = traits.VariantCount,
            Cooldown = name.StartsWith("vo") ? 30 : 0,
            BackgroundVolume = isQuiet ? .4f : 1,
            IsInvitation = name.StartsWith("prompt"),
            MatchesMusicKey = name.StartsWith("fanfare"),
        };
    }

    public int GetMusicKey(string tune)
    {
        if (tune.StartsWith("mus_f")) return 5;
        return tune.StartsWith("mus_g") ? 7 : 0;
    }

    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) => [];

    public bool HasEvent(string name) => name.StartsWith("play_");

    public void HandleEvent(string name, Transform? from)
    {
        HandledEvents.Add(name);
        if (name.StartsWith("play_")) Sound.Play(name[5..], from);
    }

    /// <summary>Generates a sine wave with an amplitude of .5. It consists of whole periods, so that it can loop.</summary>
    /// <param name="pitch">Frequency, in hertz.</param>
    public static Audio Tone(double seconds, bool loops, double pitch = 200) =>
        new(Array.ConvertAll((Oscillator.Sine(seconds, pitch) * .5).Samples, sample => sample)) { Loops = loops };
}
