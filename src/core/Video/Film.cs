namespace Quillmark.VideoPlayer;

/// <summary>
/// Animated film that is played on a screen within the app. Built like a scene, with a camera, and loaded by name like an asset. The
/// picture depends only on the time, so playback can start anywhere.
/// </summary>
public abstract class Film : Scene, IShared
{
    public const int FramesPerSecond = 30;

    /// <summary>Length in seconds.</summary>
    public abstract float Length { get; }

    public int FrameCount => (int)MathF.Round(Length * FramesPerSecond);

    /// <summary>Name of the background music, or null.</summary>
    public virtual string? Music => null;

    /// <summary>Sound effects and the times at which they are played, in seconds. Read once per playback.</summary>
    public virtual IReadOnlyList<(float Time, SoundClip Sound)> Sounds => [];

    /// <summary>
    /// Poses all objects for the given time. Must use local positions, since the film's root can be anywhere in the world.
    /// </summary>
    protected abstract void Show(float time);

    /// <summary>Builds the film's objects as children of a transform.</summary>
    internal void BuildOn(Transform parent)
    {
        Build();
        foreach (var sceneObject in Roots.ToArray()) sceneObject.Transform.SetParent(parent, keepWorld: false);
    }

    internal void ShowAt(float time) => Show(time);
}
