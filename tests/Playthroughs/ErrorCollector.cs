using System.Text.RegularExpressions;
using Toybox.Toys.Sounds;

namespace Toybox.Playthroughs;

/// <summary>
/// Collects the first error that occurs during an automated playthrough: a logged error, an animation or sound that does not exist, or a
/// loop that is started repeatedly and never stopped.
/// </summary>
sealed partial class ErrorCollector : IDisposable
{
    // Minimum similarity, from 0 to 1, at which an animation found by fuzzy matching counts as the requested one: "Laughing" for "Laugh",
    // but not "Cheer" for "Dance".
    const float MinSimilarity = .9f;

    public ErrorCollector() => Log.LineWritten += CheckLog;

    /// <summary>Description of the first error, or null if there is none.</summary>
    public string? First { get; private set; }

    /// <summary>Checks a sound that has just started: it must exist, and must not repeat a loop that was never stopped.</summary>
    public void CheckSound(PlayingSound sound) => First ??= SoundFaults.FindRepeatedLoop(sound) ?? SoundFaults.FindMissingRecipe(sound);

    public void Dispose() => Log.LineWritten -= CheckLog;

    // Matches the warning of an animator that substitutes the most similar animation for a missing one.
    [GeneratedRegex(@"^\[Animator\] .* has no (?<requested>.+); .* plays (?<played>.+)\.$")]
    private static partial Regex ReplacedAnimation();

    void CheckLog(Log.Line line) => First ??= FindError(line) ?? FindMissingAnimation(line);

    static string? FindError(Log.Line line) =>
        line.Level >= Log.Level.Error ? $"An error was logged: {line.Text}\n{line.Trace}".TrimEnd() : null;

    static string? FindMissingAnimation(Log.Line line)
    {
        bool isFault = line.Text.StartsWith("[Animator]", StringComparison.Ordinal) && !IsSimilarAnimation(line.Text);
        return isFault ? $"An animation does not exist: {line.Text}" : null;
    }

    static bool IsSimilarAnimation(string logLine)
    {
        var match = ReplacedAnimation().Match(logLine);
        return match.Success && FuzzyMatcher.GetSimilarity(match.Groups["requested"].Value, match.Groups["played"].Value) >= MinSimilarity;
    }
}
