using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Where a named sound comes from: its emitter, scene and world position.</summary>
/// <param name="Target">Emitter: the object that the sound follows, or null.</param>
/// <param name="Scene">Scene that owns the sound, or null.</param>
/// <param name="Position">Last known world position, still valid after the emitter has been destroyed. Null for a non-positional sound,
/// such as that of a UI element.</param>
readonly record struct SoundOrigin(Transform? Target, Scene? Scene, Vector3? Position)
{
    /// <summary>Returns the origin of a new sound emitted by an object, or of a non-positional sound for null.</summary>
    public static SoundOrigin At(Transform? target) => new(target, OwnerSceneOf(target), IsInWorld(target) ? target.Position : null);

    /// <inheritdoc cref="ViewAudibility.At"/>
    public float Audibility => ViewAudibility.At(Position, Scene);

    public StereoGain StereoGain => Position is { } position ? SoundAttenuation.Default.GainAt(position, Scene) : StereoGain.Full;

    /// <summary>Returns a copy with the current position of the emitter, which must still exist.</summary>
    public SoundOrigin AtCurrentPosition() => Position is null ? this : this with { Position = Target!.Position };

    // UI elements are not in the world, since their position on the screen does not affect their sounds.
    static bool IsInWorld([NotNullWhen(true)] Transform? target) => target is not null && target.Object.Get<UiRect>() is null;

    // Returns the scene of the object, or the isolated scene whose code is running.
    static Scene? OwnerSceneOf(Transform? target) =>
        target?.Object.Scene ?? (SceneScope.Current is { IsIsolated: true } ? SceneScope.Current : null);
}
