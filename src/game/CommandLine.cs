namespace Toybox.Game;

/// <summary>Parsed command-line options of the app.</summary>
sealed record CommandLine
{
    public const string Help = """
        play [LINK]                              opens the app, or the target of a link such as toybox://showproduct/1234
        play --scenes                            lists all scenes
        play --scene NAME                        opens a scene
        play --shot FILE.png [--after SECONDS]   saves a screenshot, without opening a window
        play --child SECONDS [--seed N]          simulates random touches, without opening a window
        play --bench [NAME]                      measures the time of start-up, loading, updates and rendering
        play --bench tour                        visits every activity five times and reports the memory use
        play --idle [NAME]                       lists the sounds that play during a minute without touches
        play --sounds                            lists sounds that resemble each other
        play --sounds FOLDER [NAME ...]          exports all sounds, or those with these names
        play --only SET ...                      compiles only that play set, or the Examples, which is much faster
        Options: --size WIDTHxHEIGHT, --quality low|middle|high
        The app runs in full screen, or in a window if you set a size. F11 or Alt+Enter switches between them, and is remembered.
        """;

    public bool ListsScenes { get; init; }
    public string? Scene { get; init; }
    public string? ScreenshotPath { get; init; }
    public float DelaySeconds { get; init; } = 1;

    /// <summary>Duration of the monkey test, which simulates random touches, in seconds. Null to run none.</summary>
    public float? SimulatedPlaySeconds { get; init; }

    /// <summary>Random seed, or null for the default.</summary>
    public int? Seed { get; init; }

    public bool RunsBenchmark { get; init; }

    /// <summary>Whether to run the idle test, which lists the sounds that a scene plays without any player input.</summary>
    public bool RunsIdleTest { get; init; }

    public bool RunsSoakTest => RunsBenchmark && Scene == SoakTest.Name;

    public bool ListsSimilarSounds { get; init; }

    /// <summary>Output folder for exported sound files, or null to export none.</summary>
    public string? SoundFolder { get; init; }

    /// <summary>Names of the sounds to export. Empty for all sounds.</summary>
    public IReadOnlyList<string> SoundNames { get; init; } = [];

    /// <summary>
    /// Window size in pixels, or null. Without a size, the app opens in full screen, unless the player last used a window.
    /// </summary>
    public (int Width, int Height)? Size { get; init; }

    public Quality? Quality { get; init; }
    public bool ShowsHelp { get; init; }

    /// <summary>Deep link that launched the app, or null. The operating system passes it as the only argument.</summary>
    public string? Link { get; init; }

    /// <summary>Parses the command-line arguments.</summary>
    /// <exception cref="FormatException">An option is invalid. The message is a single line for the user.</exception>
    public static CommandLine Parse(IReadOnlyList<string> arguments)
    {
        var options = new CommandLine();
        var reader = new ArgumentReader(arguments);
        while (reader.MoveToNextOption()) options = options.WithOption(reader);
        // Without a scene, benchmark or idle test, the program starts the app itself.
        bool startsApp = options is { Scene: null, RunsBenchmark: false, RunsIdleTest: false };
        return startsApp ? options with { Scene = Mobbi.UI.PreloadScreen.SceneName } : options;
    }

    // Returns a copy of these options that includes the reader's current option.
    CommandLine WithOption(ArgumentReader reader) => reader.Option switch
    {
        "--help" or "-h" => this with { ShowsHelp = true },
        "--scenes" => this with { ListsScenes = true },
        "--scene" => this with { Scene = reader.ReadValue("the name of a scene") },
        "--shot" => this with { ScreenshotPath = reader.ReadImagePath() },
        "--after" => this with { DelaySeconds = reader.ReadSeconds() },
        "--child" => this with { SimulatedPlaySeconds = reader.ReadSeconds() },
        "--seed" => this with { Seed = reader.ReadInt() },
        "--bench" => this with { RunsBenchmark = true, Scene = reader.ReadOptionalValue() ?? Scene },
        "--idle" => this with { RunsIdleTest = true, Scene = reader.ReadOptionalValue() ?? Scene },
        "--sounds" => reader.ReadOptionalValue() is { } folder
            ? this with { SoundFolder = folder, SoundNames = reader.ReadAllValues() } : this with { ListsSimilarSounds = true },
        "--size" => this with { Size = reader.ReadSize() },
        "--quality" => this with { Quality = reader.ReadQuality() },
        { } link when link.Contains("://") => this with { Link = link },
        { } option => throw new FormatException($"There is no option \"{option}\"; --help lists them."),
    };
}
