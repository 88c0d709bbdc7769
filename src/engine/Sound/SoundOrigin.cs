using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Place of a sound that is played by name, and the scene to which it belongs.</summary>
/// <param name="Target">Object that the sound follows, or null.</param>
/// <param name="Scene">Scene that owns the sound, or null.</param>
/// <param name="Position">Most recent world position, which remains valid after the object has been destroyed. Null if the sound has no
/// position in the world, like the sound of a UI element.</param>
readonly record struct SoundOrigin(Transform? Target, Scene? Scene, Vector3? Position)
{
    /// <summary>Returns the origin of a new sound at an object, or of a sound without a position if the object is null.</summary>
    public static SoundOrigin At(Transform? target) => new(target, OwnerSceneOf(target), IsInWorld(target) ? target.Position : null);

    /// <inheritdoc cref="ViewAudibility.At"/>
    public float Audibility => ViewAudibility.At(Position, Scene);

    public StereoGain StereoGain => Position is { } position ? SoundAttenuation.Default.GainAt(position, Scene) : StereoGain.Full;

    /// <summary>Returns the origin with the current position of the object. It must not have been destroyed.</summary>
    public SoundOrigin AtCurrentPosition() => Position is null ? this : this with { Position = Target!.Position };

    // UI elements are not in the world, since their position on the screen does not affect their sounds.
    static bool IsInWorld([NotNullWhen(true)] Transform? target) => target is not null && target.Object.Get<UiRect>() is null;

    // Returns the scene of the object, or the isolated scene whose code is running.
    static Scene? OwnerSceneOf(Transform? target) =>
        target?.Object.Scene ?? (SceneScope.Current is { IsIsolated: true } ? SceneScope.Current : null);
}
