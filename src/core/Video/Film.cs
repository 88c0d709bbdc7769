namespace Quillmark.VideoPlayer;

/// <summary>
/// Base class for cutscenes rendered in real time. A cutscene is built like a scene, with a camera, and loaded by name like an asset. Each
/// frame depends only on the playback time, so playback can start at any position.
/// </summary>
public abstract class Film : Scene, ISharedOnCopy
{
    public const int FramesPerSecond = 30;

    /// <summary>Duration of the cutscene, in seconds.</summary>
    public abstract float Length { get; }

    public int FrameCount => (int)MathF.Round(Length * FramesPerSecond);

    /// <summary>Name of the cutscene's background music, or null.</summary>
    public virtual string? Music => null;

    /// <summary>Sound effects of the cutscene with their start times, in seconds. Read once per playback.</summary>
    public virtual IReadOnlyList<(float Time, SoundClip Sound)> Sounds => [];

    /// <summary>
    /// Poses all objects of the cutscene for the given playback time, in seconds. Only use local positions, since the cutscene's root can
    /// be anywhere in the world.
    /// </summary>
    protected abstract void Show(float time);

    /// <summary>Builds the objects of the cutscene as children of <paramref name="parent"/>.</summary>
    internal void BuildBelow(Transform parent)
    {
        Build();
        foreach (var sceneObject in Roots.ToArray()) sceneObject.Transform.SetParent(parent, keepWorld: false);
    }

    internal void ShowAt(float time) => Show(time);
}
