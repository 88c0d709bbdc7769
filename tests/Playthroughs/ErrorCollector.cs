using System.Text.RegularExpressions;
using Toybox.Toys;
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

    // Names of sounds that are known to exist.
    static readonly HashSet<string> existingSounds = [];

    public ErrorCollector() => Log.LineWritten += CheckLog;

    /// <summary>Description of the first error, or null if there is none.</summary>
    public string? First { get; private set; }

    /// <summary>Checks a sound that has just started: it must exist, and must not repeat a loop that was never stopped.</summary>
    public void CheckSound(PlayingSound sound)
    {
        if (sound.Loops && (IsTapResponse(sound) || Sound.Playing.Any(other => IsSameLoop(sound, other))))
            First ??= $"The loop \"{sound.Name}\" is started again and again, but never stopped.";
        if (existingSounds.Contains(sound.Name)) return;
        if (SoundLibrary.IsKnown(sound.Name)) existingSounds.Add(sound.Name);
        else if (IsFoundByName(sound)) First ??= $"There is no recipe or tune for the sound \"{sound.Name}\".";
    }

    public void Dispose() => Log.LineWritten -= CheckLog;

    // Matches the warning of an animator that plays the most similar animation in place of a missing one.
    [GeneratedRegex(@"^\[Animator\] .* has no (?<requested>.+); .* plays (?<played>.+)\.$")]
    private static partial Regex ReplacedAnimation();

    void CheckLog(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) First ??= $"An error was logged: {line.Text}\n{line.Trace}".TrimEnd();
        else if (line.Text.StartsWith("[Animator]", StringComparison.Ordinal) && !IsSimilarAnimation(line.Text))
            First ??= $"An animation does not exist: {line.Text}";
    }

    // Whether a tap response has started the sound. A tap response never stops a sound, so a loop would continue forever.
    static bool IsTapResponse(PlayingSound sound) => sound.FollowTarget?.Object.Get<TapResponse>()?.sound == sound.Name;

    static bool IsSameLoop(PlayingSound sound, PlayingSound other) => other is { Loops: true, IsEnding: false, IsPaused: false }
        && other.Clip.Name == sound.Clip.Name && other.Emitter == sound.Emitter;

    // Whether the clip of a sound comes from the sound library. Recordings, and clips that a scene creates itself, can have any name.
    static bool IsFoundByName(PlayingSound sound)
    {
        if (sound.Group is not null) return true;
        int takes = Sound.Library.GetTraits(sound.Name).VariantCount;
        return Enumerable.Range(0, takes).Any(take => Sound.Library.Find(sound.Name, take) == sound.Clip);
    }

    static bool IsSimilarAnimation(string logLine)
    {
        var match = ReplacedAnimation().Match(logLine);
        return match.Success && FuzzyMatcher.GetSimilarity(match.Groups["requested"].Value, match.Groups["played"].Value) >= MinSimilarity;
    }
}
