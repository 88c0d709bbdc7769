namespace Toybox.Rounds;

/// <summary>What one trial of one round is run with.</summary>
/// <param name="Trial">Its name in <see cref="Trial.All"/>.</param>
/// <param name="Pictures">The folder for storyboards and pictures of failures; none are drawn without one.</param>
public sealed record TrialOptions(Func<Round> NewRound, string Trial, int Seed = 1, string? Pictures = null)
{
    internal static readonly (int Width, int Height) DefaultWindow = (1280, 720);

    /// <summary>On tablets, on phones and wide displays, and filling a screen with more pixels.</summary>
    internal static readonly IReadOnlyList<(int Width, int Height)> Windows = [DefaultWindow, (960, 720), (1680, 720), (1920, 1080)];

    internal const int DefaultChildSeconds = 90;

    internal (int Width, int Height) Window { get; init; } = DefaultWindow;

    /// <summary>The player's finger rests on all that it taps.</summary>
    internal bool IsSlow { get; init; }

    /// <summary>Seconds that the random child has for each of its spells.</summary>
    internal int ChildSeconds { get; init; } = DefaultChildSeconds;

    /// <summary>All that one must know to run it again.</summary>
    internal string Title =>
        $"{NewRound().Place}, trial \"{Trial}\", seed {Seed}{(ChildSeconds == DefaultChildSeconds ? "" : $", --child {ChildSeconds}")}";

    /// <summary>"DIR/Farm-Bath.jpg" for ".jpg", "DIR/Farm-Bath-failed.jpg" for "failed.jpg".</summary>
    internal string? FileFor(string end)
    {
        if (Pictures is null) return null;
        Directory.CreateDirectory(Pictures);
        string name = NewRound().Place + (end[0] == '.' ? end : $"-{end}");
        return Path.GetFullPath(Path.Combine(Pictures, name.Replace('/', '-').Replace(' ', '-').Replace(':', 'x')));
    }
}
