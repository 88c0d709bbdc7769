using System.Diagnostics;

namespace Toybox.Playthroughs;

/// <summary>Detects sounds that keep playing after the player has left their scene.</summary>
sealed class LingeringSoundDetector : IDisposable
{
    // Time after the arrival in another scene within which the sounds of the previous scene may end or fade out, in seconds.
    const float FadeSeconds = 1.5f;

    // Duration for which the test listens for lingering sounds, in seconds. Begins after <see cref="FadeSeconds"/>.
    const float ListenSeconds = 4;

    // The same after the activity was closed, in seconds.
    const float ClosedListenSeconds = .5f;

    // Gain below which a sound is inaudible. Corresponds to -34 dB.
    const float MinGain = .02f;

    readonly TrialRun trialRun;

    // Sounds without a position that were started in the tested scene or by its code.
    readonly HashSet<PlayingSound> globalSounds = [];

    readonly List<LingeringSound> candidates = [];

    public LingeringSoundDetector(TrialRun run)
    {
        trialRun = run;
        Sound.SoundStarted += AddSoundOfOpenScene;
    }

    /// <summary>Sounds that may have continued after the player left the scene. The next scene may also play them by itself.</summary>
    public IReadOnlyList<LingeringSound> Candidates => candidates;

    public void Dispose() => Sound.SoundStarted -= AddSoundOfOpenScene;

    /// <summary>Whether a sound can be heard now.</summary>
    public static bool IsAudible(PlayingSound sound) => sound is { IsPlaying: true, IsPaused: false, CurrentGain: > MinGain };

    /// <summary>Waits after the whole activity was closed. Throws an exception if a loop continues.</summary>
    public void CheckSilenceAfterClosing()
    {
        trialRun.Simulate(FadeSeconds);
        for (int frame = TrialRun.FramesIn(ClosedListenSeconds); frame > 0; frame--)
        {
            foreach (var sound in Sound.Playing)
                if (IsAudible(sound) && !sound.IsShort)
                    throw trialRun.Failure($"The sound \"{sound.Name}\" continues after the activity was closed.");
            trialRun.Step();
        }
    }

    /// <summary>
    /// Waits after a scene change, and detects sounds of the previous scene that are still playing. Throws an exception if one certainly
    /// belongs to that scene, and adds the others to <see cref="Candidates"/>.
    /// </summary>
    public void DetectSoundsOfPreviousScene()
    {
        var ownTypes = FindTypesOnlyInThisScene();
        Sound.SoundStarted += AddSoundOfOwnCode;
        try
        {
            trialRun.Simulate(FadeSeconds);
            CheckPlayingSounds();
        }
        finally { Sound.SoundStarted -= AddSoundOfOwnCode; }

        void AddSoundOfOwnCode(PlayingSound sound)
        {
            if (EmitterOf(sound) is null && IsStartedByCodeOf(ownTypes)) globalSounds.Add(sound);
        }
    }

    void CheckPlayingSounds()
    {
        for (int frame = TrialRun.FramesIn(ListenSeconds); frame > 0 && !trialRun.Navigator.IsInScene; frame--)
        {
            foreach (var sound in Sound.Playing)
                if (IsAudible(sound)) CheckOrigin(sound);
            trialRun.Step();
        }
    }

    // Returns the types of components that only the tested scene uses.
    HashSet<Type> FindTypesOnlyInThisScene()
    {
        List<Type> ownTypes = [];
        List<Type> otherTypes = [];
        foreach (var component in Scenes.FindAll<Component>(includeInactive: true))
        {
            var types = trialRun.Navigator.Owns(component.Object) ? ownTypes : otherTypes;
            types.Add(component.GetType());
        }
        return [.. ownTypes.Except(otherTypes)];
    }

    static SceneObject? EmitterOf(PlayingSound sound) => (sound.Source?.Transform ?? sound.FollowTarget).AliveOrNull()?.Object;

    // Returns the component type whose code contains a type. The compiler generates nested types for lambdas and coroutines, so this is the
    // outermost type.
    static Type? OutermostType(Type? type) => type?.DeclaringType is { } outer ? OutermostType(outer) : type;

    // Throws an exception if a sound belongs to the tested scene. Adds it to the candidates if it only may belong to that scene.
    void CheckOrigin(PlayingSound sound)
    {
        string scene = trialRun.Navigator.CurrentSceneName;
        string message = $"The sound \"{sound.Name}\" of this scene continues in {scene}.";
        if (EmitterOf(sound) is { } emitter && trialRun.Navigator.Owns(emitter)) throw trialRun.Failure(message);
        if (!globalSounds.Contains(sound) || candidates.Exists(other => other.Name == sound.Name && other.Scene == scene)) return;
        // Does not use TrialRun.Failure, which would save a screenshot although this may not be a fault.
        candidates.Add(new(sound.Name, scene, trialRun.Heading + message));
    }

    void AddSoundOfOpenScene(PlayingSound sound)
    {
        if (EmitterOf(sound) is null && trialRun.Navigator.IsInScene) globalSounds.Add(sound);
    }

    static bool IsStartedByCodeOf(HashSet<Type> types)
    {
        if (types.Count == 0) return false;
        var callers = new StackTrace().GetFrames().Select(static frame => OutermostType(frame.GetMethod()?.DeclaringType));
        return callers.Any(type => type is not null && types.Contains(type));
    }
}
