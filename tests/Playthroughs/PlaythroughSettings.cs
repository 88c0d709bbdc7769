namespace Toybox.Playthroughs;

/// <summary>Settings of the <see cref="PlaythroughTests"/>. The script <c>./test</c> passes them in environment variables.</summary>
public static class PlaythroughSettings
{
    /// <summary>
    /// Random seeds for the runs of each test. Chosen only once, because the table of test cases is evaluated several times.
    /// </summary>
    public static int[] Seeds { get; } = GetVariable("TOYBOX_SEEDS") is { } count
        ? [.. Enumerable.Range(0, int.Parse(count)).Select(_ => Random.Shared.Next(1_000_000))]
        : [Seed];

    /// <summary>Random seed of tests that are run only once.</summary>
    public static int Seed => GetInt("TOYBOX_SEED", defaultValue: 1);

    /// <summary>Duration of each series of random touches, in seconds.</summary>
    public static int RandomTouchSeconds => GetInt("TOYBOX_RANDOM_TOUCH_SECONDS", TrialOptions.DefaultRandomTouchSeconds);

    /// <summary>Folder for storyboards and for screenshots of failures, or null to save none.</summary>
    public static string? PictureFolder => GetVariable("TOYBOX_PICTURES");

    /// <summary>Words that the name of a test case must contain to be run.</summary>
    public static string[] NameFilters => GetVariable("TOYBOX_ONLY")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    /// <summary>
    /// Returns the folder for the pictures of a test case, or null to save none. If there are several seeds, each has a folder of its own.
    /// </summary>
    public static string? GetPictureFolder(int seed)
    {
        if (PictureFolder is null || Seeds.Length == 1) return PictureFolder;
        return Path.Combine(PictureFolder, $"{seed}");
    }

    static int GetInt(string name, int defaultValue) => GetVariable(name) is { } value ? int.Parse(value) : defaultValue;

    static string? GetVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
