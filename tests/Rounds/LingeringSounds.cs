using System.Diagnostics;

namespace Toybox.Rounds;

/// <summary>Finds the sounds of a place that are still heard when the child has left it.</summary>
sealed class LingeringSounds : IDisposable
{
    // Seconds after arrival in which sounds may ring out or fade, and seconds of listening after that.
    const float FadeSeconds = 1.5f;
    const float ListenSeconds = 4;

    // 34 dB down.
    const float MinLoudness = .02f;

    readonly TrialRun trialRun;

    // Sounds that come from nowhere in particular, and were begun in the place or by its code.
    readonly HashSet<PlayingSound> placeless = [];
    readonly Dictionary<(string Sound, string Where), RoundException> suspects = [];
    HashSet<Type> ownTypes = [];

    public LingeringSounds(TrialRun run)
    {
        this.trialRun = run;
        Sound.Began += RecordSource;
    }

    /// <summary>Stays for a while where the child has gone.</summary>
    public void Listen(bool isHome)
    {
        var parts = Scenes.FindAll<Component>(inactive: true).ToLookup(part => trialRun.Tour.Owns(part.Object), part => part.GetType());
        ownTypes = isHome ? [] : [.. parts[true].Except(parts[false])];
        trialRun.Run(FadeSeconds);
        for (int frame = TrialRun.FramesIn(isHome ? .5f : ListenSeconds); frame > 0 && (isHome || !trialRun.Tour.IsHere); frame--)
        {
            foreach (var sound in Sound.Playing)
                if (IsHeard(sound)) Judge(sound, isHome);
            trialRun.Step();
        }
        ownTypes = [];
    }

    /// <summary>
    /// A tune or a wind may belong to both places. So each neighbour is opened by itself, in a new world: what it plays then is its own.
    /// </summary>
    public void Verify(TrialOptions setting)
    {
        foreach (var neighbour in suspects.GroupBy(suspect => suspect.Key.Where))
        {
            using var alone = new TrialRun(setting, neighbour.Key);
            HashSet<string> own = [];
            alone.Stepped += () => own.UnionWith(Sound.Playing.Where(IsHeard).Select(sound => sound.Name));
            alone.Run(3 * ListenSeconds);
            foreach (var (suspect, fault) in neighbour)
                if (!own.Contains(suspect.Sound)) throw fault;
        }
    }

    public void Dispose() => Sound.Began -= RecordSource;

    static bool IsHeard(PlayingSound sound) => sound is { IsPlaying: true, IsPaused: false, CurrentGain: > MinLoudness };

    static SceneObject? SourceOf(PlayingSound sound) => (sound.Source?.Transform ?? sound.FollowTarget).OrNull()?.Object;

    // Lambdas and routines are compiled into classes within the component's own.
    static Type? Outermost(Type? type) => type?.DeclaringType is { } outer ? Outermost(outer) : type;

    void Judge(PlayingSound sound, bool isHome)
    {
        if (isHome)
        {
            if (!sound.IsShort) throw trialRun.Failure($"The sound \"{sound.Name}\" is still heard after the play set was closed.");
            return;
        }
        string where = trialRun.Tour.CurrentScene;
        string words = $"The sound \"{sound.Name}\" of this place is still heard in {where}.";
        if (SourceOf(sound) is { } source && trialRun.Tour.Owns(source)) throw trialRun.Failure(words);
        // It is only a suspect, and may be cleared: no picture is left of it.
        if (placeless.Contains(sound)) suspects.TryAdd((sound.Name, where), new(trialRun.Heading + words));
    }

    void RecordSource(PlayingSound sound)
    {
        if (SourceOf(sound) is null && (trialRun.Tour.IsHere || IsCalledByPlace())) placeless.Add(sound);
    }

    bool IsCalledByPlace() => ownTypes.Count > 0
        && new StackTrace().GetFrames().Any(frame => Outermost(frame.GetMethod()?.DeclaringType) is { } type && ownTypes.Contains(type));
}
