namespace Toybox;

/// <summary>
/// Keeps a place that nobody touches from chattering. Play asks for each sound as ever, and each takes its time; but a voice that repeats
/// itself is heard seldom and softer, all of them together say only so much, and what things do over and over sinks into the background.
/// The next touch ends all that. Steps are loud only for the one who is played with.
/// </summary>
sealed class Hush
{
    /// <summary>Seconds after a touch in which all that is said may answer it.</summary>
    const double Answering = 10;

    /// <summary>So many voices may come together, and one more each so many seconds: that makes six in a minute.</summary>
    const int Breaths = 3;
    const double Breath = 20;

    /// <summary>Whatever comes again is softer each time, down to this; so is what goes on for long, such as a snore.</summary>
    const float Softer = .7f, Softest = .35f;

    /// <summary>Things begin above what can be heard: three or four knocks in a row are alike.</summary>
    const float Bold = 3;

    readonly Dictionary<string, (double Last, float Level)> said = [];
    SceneObject? hero;
    double touched = double.NegativeInfinity, counted, breaths = Breaths;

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
    }

    /// <summary>How much is left of a short sound that begins now; nothing of a voice that has to rest.</summary>
    public float Ask(PlayingSound sound, double now)
    {
        var clip = sound.Clip;
        // Each foot is heard, if softly.
        if (clip.Aside < 1) return IsHero(sound.Source?.Transform ?? sound.At) ? 1 : clip.Aside;
        bool isVoice = clip.Rest > 0, isKnown = said.TryGetValue(clip.Name, out var before);
        float level = isVoice ? 1 : Bold;
        if (now - touched < Answering)
        {
            said[clip.Name] = (now, level);
            return 1;
        }
        if (isVoice && !MaySpeak(isKnown && now - before.Last < clip.Rest, now)) return 0;
        // A thing that has been still for a while is news again, and many that sound together are one.
        if (isKnown && (isVoice || now - before.Last < Breath))
            level = now - before.Last < SoundGroup.Gap ? before.Level : MathF.Max(Softest, before.Level * Softer);
        said[clip.Name] = (now, level);
        return MathF.Min(1, level);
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
