using Toybox.Synth;

namespace Toybox.Engine.Tests;

/// <summary>
/// Sounds whose names say what they are: "tone_2" lasts two seconds, "hum_loop" for ever, "vo" is a voice, "vo_talk" small talk, "step" a
/// foot, "prompt" an invitation to play, "fanfare" comes home; "mus_f" is in F. "pop" has three takes.
/// </summary>
sealed class TestSoundLibrary : ISoundLibrary
{
    readonly Dictionary<string, SoundClip> clips = [];

    public List<string> HandledEvents { get; } = [];

    public void WarmUp() { }

    public SoundTraits GetTraits(string name) => new(
        name.StartsWith("vo") ? SoundKind.Voice : name.StartsWith("mus") ? SoundKind.Music : SoundKind.Effect, name.EndsWith("loop"),
        VariantCount: name.StartsWith("pop") ? 3 : 1, Bus: name.StartsWith("train") ? "Train" : null);

    public SoundClip Find(string name, int take)
    {
        if (clips.TryGetValue($"{name} {take}", out var clip)) return clip;
        double seconds = name.Split('_')[^1] is var last && double.TryParse(last, out double number) ? number : 1;
        bool loops = name.EndsWith("loop");
        return clips[$"{name} {take}"] = new(name, () => Tone(seconds, loops), loops, GetTraits(name).Kind)
        {
            VariantCount = GetTraits(name).VariantCount, Cooldown = name.StartsWith("vo") ? 30 : 0,
            BackgroundVolume = name.StartsWith("step") || name.StartsWith("vo_talk") ? .4f : 1,
            IsInvitation = name.StartsWith("prompt"), MatchesMusicKey = name.StartsWith("fanfare"),
        };
    }

    public int GetMusicKey(string tune) => tune.StartsWith("mus_f") ? 5 : tune.StartsWith("mus_g") ? 7 : 0;

    public IReadOnlyList<SoundClip> GetClipsInFolder(string path) => [];

    public bool HasEvent(string name) => name.StartsWith("play_");

    public void HandleEvent(string name, Transform? from)
    {
        HandledEvents.Add(name);
        if (name.StartsWith("play_")) Sound.Play(name[5..], from);
    }

    /// <summary>Whole waves, so that it joins up.</summary>
    public static Audio Tone(double seconds, bool loops, double pitch = 200) =>
        new(Array.ConvertAll((Oscillator.Sine(seconds, pitch) * .5).Samples, sample => sample)) { Loops = loops };
}
