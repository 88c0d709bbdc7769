using System.Diagnostics;

namespace Toybox.Playthroughs;

/// <summary>Determines which sounds come from the tested scene, by recording the sounds that start while it is open.</summary>
sealed class SoundOrigins : IDisposable
{
    readonly SceneNavigator navigator;

    // Sounds without an emitter that were started in the tested scene or by its code.
    readonly HashSet<PlayingSound> soundsWithoutEmitter = [];

    public SoundOrigins(SceneNavigator navigator)
    {
        this.navigator = navigator;
        Sound.SoundStarted += AddSoundOfOpenScene;
    }

    public void Dispose() => Sound.SoundStarted -= AddSoundOfOpenScene;

    /// <summary>Whether a sound comes from an object of the tested scene.</summary>
    public bool IsEmittedInScene(PlayingSound sound) => GetEmitter(sound) is { } emitter && navigator.Owns(emitter);

    /// <summary>
    /// Whether a sound without an emitter started in the tested scene, or was started by its code. The sound may also belong to the whole
    /// activity.
    /// </summary>
    public bool MayBelongToScene(PlayingSound sound) => soundsWithoutEmitter.Contains(sound);

    /// <summary>
    /// Runs an action after the player has left the scene, and records all sounds that code of the scene starts during the action.
    /// </summary>
    public void RecordSoundsOfSceneCode(Action action)
    {
        var sceneTypes = FindTypesOnlyInScene();
        Sound.SoundStarted += AddSoundOfSceneCode;
        try { action(); }
        finally { Sound.SoundStarted -= AddSoundOfSceneCode; }

        void AddSoundOfSceneCode(PlayingSound sound)
        {
            if (GetEmitter(sound) is null && IsStartedByCodeOf(sceneTypes)) soundsWithoutEmitter.Add(sound);
        }
    }

    void AddSoundOfOpenScene(PlayingSound sound)
    {
        if (GetEmitter(sound) is null && navigator.IsInScene) soundsWithoutEmitter.Add(sound);
    }

    // Returns the types of components that only the tested scene uses.
    HashSet<Type> FindTypesOnlyInScene()
    {
        List<Type> sceneTypes = [];
        List<Type> otherTypes = [];
        foreach (var component in Scenes.FindAll<Component>(includeInactive: true))
        {
            var types = navigator.Owns(component.Object) ? sceneTypes : otherTypes;
            types.Add(component.GetType());
        }
        return [.. sceneTypes.Except(otherTypes)];
    }

    static SceneObject? GetEmitter(PlayingSound sound) => (sound.Source?.Transform ?? sound.FollowTarget).AliveOrNull()?.Object;

    static bool IsStartedByCodeOf(HashSet<Type> types)
    {
        if (types.Count == 0) return false;
        var callers = new StackTrace().GetFrames().Select(static frame => GetOutermostType(frame.GetMethod()?.DeclaringType));
        return callers.Any(type => type is not null && types.Contains(type));
    }

    // Returns the component type whose code contains a type. The compiler generates nested types for lambdas and coroutines, so this is the
    // outermost type.
    static Type? GetOutermostType(Type? type) => type?.DeclaringType is { } outer ? GetOutermostType(outer) : type;
}
