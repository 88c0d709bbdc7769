namespace Toybox;

/// <summary>
/// Keeps a place that nobody touches from chattering. Play asks for each sound as ever, and each takes its time; but a voice that repeats
/// itself is heard seldom and softer, all of them together say only so much, and what things do over and over sinks into the background.
/// The next touch ends all that. Steps are loud only for the one who is played with, and so is small talk when it comes again.
/// </summary>
sealed class Hush
{
    /// <summary>Seconds after a touch in which all that is said may answer it.</summary>
    const double Answering = 10;

    /// <summary>Seconds after a finger has come down or gone up in which whoever speaks means the child.</summary>
    const double Prompt = .3;

    /// <summary>So many voices may come together, and one more each so many seconds: that makes six in a minute.</summary>
    const int Breaths = 3;
    const double Breath = 20;

    /// <summary>Whatever comes again is softer each time, down to this; so is what goes on for long, such as a snore.</summary>
    const float Softer = .7f, Softest = .35f;

    /// <summary>Things sink deeper than voices: a horn that honks for ever is hardly heard in the end.</summary>
    const float Faintest = .12f;

    /// <summary>Things begin above what can be heard: three or four knocks in a row are alike.</summary>
    const float Bold = 3;

    static readonly char[] digits = [.. "0123456789"];

    /// <summary>By name, without the number at its end: "honk_02" is "honk_01" once more.</summary>
    readonly Dictionary<string, (double Last, float Level)> said = [];

    /// <summary>When each small talk was last heard in full; a touch does not end that.</summary>
    readonly Dictionary<string, double> talk = [];

    SceneObject? hero;
    double touched = double.NegativeInfinity, asked, counted, breaths = Breaths;
    int down;

    /// <summary>How loud voices are that go on without an end: a story is told to the end, and becomes a murmur.</summary>
    public float Level { get; private set; } = 1;

    public void Touch(double now)
    {
        (touched, breaths) = (now, Breaths);
        said.Clear();
        for (int i = 0; i < Pointers.Fingers.Count; i++) hero = Pointers.Fingers[i].Pressed ?? hero;
    }

    public void Step(double now)
    {
        bool isPlayed = now - touched < Answering;
        Level = isPlayed ? MathF.Min(1, Level + Time.Step / .1f) : MathF.Max(Softest, Level - Time.Step / 20);
        if (!isPlayed || hero is { IsAlive: false }) hero = null;
        CountFingers(now);
    }

    /// <summary>How much is left of a short sound that begins now; nothing of a voice that has to rest.</summary>
    public float Ask(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        // Each foot is heard, if softly.
        if (clip is { Aside: < 1, Rest: 0 }) return IsHero(sound.Maker) ? 1 : clip.Aside;
        string name = clip.Name.TrimEnd(digits);
        bool isVoice = clip.Rest > 0, isKnown = said.TryGetValue(name, out var before);
        float level = isVoice ? 1 : Bold;
        if (now - touched < Answering)
        {
            said[name] = (now, level);
            return clip.Aside == 1 || IsNews(name, clip.Rest, now) || IsHero(sound.Maker) ? 1 : clip.Aside;
        }
        if (isVoice && !MaySpeak(isKnown && now - before.Last < clip.Rest, now)) return 0;
        // A thing that has been still for a while is news again, and many that sound together are one.
        if (isKnown && (isVoice || now - before.Last < Breath))
            level = now - before.Last < SoundGroup.Gap ? before.Level : MathF.Max(isVoice ? Softest : Faintest, before.Level * Softer);
        said[name] = (now, level);
        return MathF.Min(1, level);
    }

    /// <summary>It answers a finger, or nobody has said it for a while.</summary>
    bool IsNews(string name, float rest, double now)
    {
        CountFingers(now);
        if (now - asked >= Prompt && talk.TryGetValue(name, out double last) && now - last < rest) return false;
        talk[name] = now;
        return true;
    }

    // One that is being lifted is told of before it is gone.
    void CountFingers(double now)
    {
        int count = 0;
        for (int i = 0; i < Pointers.Fingers.Count; i++)
            if (Pointers.Fingers[i].IsDown) count++;
        if (count != down) (down, asked) = (count, now);
    }

    bool MaySpeak(bool mustRest, double now)
    {
        breaths = Math.Min(Breaths, breaths + (now - Math.Max(counted, touched)) / Breath);
        counted = now;
        if (mustRest || breaths < 1) return false;
        breaths--;
        return true;
    }

    bool IsHero(Transform? maker) =>
        hero is { IsAlive: true } && maker.OrNone() is { } its && (Aim.IsWithin(its.Object, hero) || Aim.IsWithin(hero, its.Object));
}
