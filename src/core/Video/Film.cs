namespace Quillmark.VideoPlayer;

/// <summary>
/// A moving picture that is played by toys. It is built like any scene, with a camera, and asked for by name like any asset. What it shows
/// depends on nothing but the time, so that it can be seen from any moment on.
/// </summary>
public abstract class Film : Scene, IShared
{
    public const int FramesPerSecond = 30;

    /// <summary>In seconds.</summary>
    public abstract float Length { get; }

    public int FrameCount => (int)MathF.Round(Length * FramesPerSecond);

    /// <summary>The tune that goes with it.</summary>
    public virtual string? Music => null;

    /// <summary>When which sound is heard. Asked once for each showing.</summary>
    public virtual IReadOnlyList<(float Time, SoundClip Sound)> Sounds => [];

    /// <summary>Puts everything where it is at a time. The stage may stand anywhere: places are told from its middle.</summary>
    protected abstract void Show(float time);

    internal void BuildOn(Transform ground)
    {
        Build();
        foreach (var sceneObject in Roots.ToArray()) sceneObject.Transform.SetParent(ground, keepWorld: false);
    }

    internal void ShowAt(float time) => Show(time);
}
