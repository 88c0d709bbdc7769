using System.Text.RegularExpressions;
using Toybox.Toys;
using Toybox.Toys.Sounds;

namespace Toybox.Rounds;

/// <summary>
/// Notes errors in the log, movements and sounds that are asked for by a name that nothing has, and what goes round and has no end.
/// </summary>
sealed partial class ErrorCollector : IDisposable
{
    // "Laughing" for "Laugh" is the same movement; "Cheer" for "Dance" is only the nearest.
    const float SimilarityThreshold = .9f;

    static readonly HashSet<string> goodSounds = [];

    public ErrorCollector() => Log.Written += Read;

    public string? First { get; private set; }

    public void CheckLoop(PlayingSound sound)
    {
        if (sound.Loops && (IsAnswer(sound) || Sound.Playing.Any(other => IsDuplicateLoop(sound, other))))
            First ??= $"The sound \"{sound.Name}\" goes round for ever: it is begun again and again, and nobody ends it.";
        if (goodSounds.Contains(sound.Name)) return;
        if (SoundLibrary.IsKnown(sound.Name)) goodSounds.Add(sound.Name);
        else if (IsFoundByName(sound))
            First ??= $"The sound \"{sound.Name}\" is asked for, but no recipe or tune knows a word of that name.";
    }

    public void Dispose() => Log.Written -= Read;

    [GeneratedRegex(@"^\[Animator\] .* has no (?<asked>.+); .* plays (?<played>.+)\.$")]
    private static partial Regex StandIn();

    void Read(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) First ??= $"An error was logged: {line.Text}\n{line.Trace}".TrimEnd();
        else if (line.Text.StartsWith("[Animator]", StringComparison.Ordinal) && !IsSameMovement(line.Text))
            First ??= $"A movement is asked for by a name that nothing has: {line.Text}";
    }

    // Whoever only answers taps ends nothing.
    static bool IsAnswer(PlayingSound sound) => sound.FollowTarget?.Object.Get<TapResponse>()?.sound == sound.Name;

    static bool IsDuplicateLoop(PlayingSound sound, PlayingSound other) => other is { Loops: true, IsLeaving: false, IsPaused: false }
        && other.Clip.Name == sound.Clip.Name && other.Emitter == sound.Emitter;

    // A recording, or a clip that a place has made itself, may be called anything.
    static bool IsFoundByName(PlayingSound sound) => sound.Group is not null
        || Enumerable.Range(0,
        Sound.Library.TraitsOf(sound.Name).TakeCount).Any(take => Sound.Library.Find(sound.Name, take) == sound.Clip);

    static bool IsSameMovement(string line) =>
        StandIn().Match(line) is { Success: true, Groups: var names }
        && FuzzyMatcher.Compare(names["asked"].Value, names["played"].Value) >= SimilarityThreshold;
}
