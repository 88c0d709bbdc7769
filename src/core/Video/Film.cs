namespace Quillmark.VideoPlayer;

/// <summary>
/// A moving picture that is played by toys. It is asked for by name like all assets, and can be shown from any moment on, backwards too.
/// </summary>
/// <param name="Length">In seconds.</param>
/// <param name="Make">
/// Builds the stage below an object, with a camera, and answers with what puts everything in its place for a time. That should need nothing
/// but the time.
/// </param>
public sealed record Film(float Length, Func<SceneObject, Action<float>> Make) : IShared
{
    public const int FramesPerSecond = 30;

    public int FrameCount => (int)MathF.Round(Length * FramesPerSecond);

    /// <summary>The tune that goes with it.</summary>
    public string? Music { get; init; }

    /// <summary>When which sound is heard.</summary>
    public IReadOnlyList<(float Time, string Sound)> Sounds { get; init; } = [];
}
