namespace Toybox.Playthroughs;

/// <summary>Settings of an end-to-end test with one playthrough.</summary>
/// <param name="CreatePlaythrough">Creates the playthrough.</param>
/// <param name="Trial">Name of the test in <see cref="Trial.All"/>.</param>
/// <param name="Pictures">Folder for storyboards and for screenshots of failures, or null to save none.</param>
public sealed record TrialOptions(Func<Playthrough> CreatePlaythrough, string Trial, int Seed = 1, string? Pictures = null)
{
    internal static readonly (int Width, int Height) DefaultWindow = (1280, 720);

    /// <summary>Window sizes with which scenes are tested, in pixels: default, tablet, wide phone and large screen.</summary>
    internal static readonly IReadOnlyList<(int Width, int Height)> Windows = [DefaultWindow, (960, 720), (1680, 720), (1920, 1080)];

    internal const int DefaultRandomTouchSeconds = 90;

    /// <summary>Window size at the start of the test, in pixels.</summary>
    internal (int Width, int Height) Window { get; init; } = DefaultWindow;

    /// <summary>Pixel density in dots per inch.</summary>
    internal float Dpi { get; init; } = 160;

    /// <summary>Whether all taps of the test are slow.</summary>
    internal bool IsSlow { get; init; }

    /// <summary>Whether the finger slides during each tap.</summary>
    internal bool HasSlippingTaps { get; init; }

    /// <summary>Whether a second finger touches the screen during drags and long presses.</summary>
    internal bool HasSecondFinger { get; init; }

    /// <summary>Duration of each session of random touches, in seconds.</summary>
    internal int RandomTouchSeconds { get; init; } = DefaultRandomTouchSeconds;

    /// <summary>Whether the duration of the random touches differs from the default.</summary>
    internal bool HasCustomRandomTouches => RandomTouchSeconds != DefaultRandomTouchSeconds;

    /// <summary>Title of the test: its scene, name and seed, which are sufficient to repeat it.</summary>
    internal string Title
    {
        get
        {
            string title = $"{CreatePlaythrough().SceneName}, trial \"{Trial}\", seed {Seed}";
            return HasCustomRandomTouches ? $"{title}, --child {RandomTouchSeconds}" : title;
        }
    }

    /// <summary>
    /// Returns the path of a screenshot or sound recording, or null if none are saved. For example, ".jpg" gives "DIR/Farm-Bath.jpg", and
    /// "failed.jpg" gives "DIR/Farm-Bath-failed.jpg".
    /// </summary>
    internal string? FileFor(string suffix)
    {
        if (Pictures is null) return null;
        Directory.CreateDirectory(Pictures);
        string name = CreatePlaythrough().SceneName + (suffix[0] == '.' ? suffix : $"-{suffix}");
        return Path.GetFullPath(Path.Combine(Pictures, name.Replace('/', '-').Replace(' ', '-').Replace(':', 'x')));
    }
}
