using System.Text;

namespace Toybox;

/// <summary>What a <see cref="TouchFuzzer"/> has done to a scene, and what came of it.</summary>
/// <param name="Seconds">Of play.</param>
/// <param name="RealSeconds">Seconds that really passed.</param>
/// <param name="TouchCounts">How often each thing was touched, by name.</param>
/// <param name="NeverTouched">Things that can be touched and never were.</param>
/// <param name="Coroutines">The fewest that ran at once in the second minute, and in the last; none for shorter play.</param>
/// <param name="Faults">Everything that must not happen. None means that all is well.</param>
public sealed record FuzzReport(string Scene, int Seed, double Seconds, double RealSeconds, int TouchCount,
    IReadOnlyDictionary<string, int> TouchCounts, IReadOnlyList<string> NeverTouched, (int Early, int Late)? Coroutines,
    IReadOnlyList<string> Faults)
{
    public bool HasPassed => Faults.Count == 0;

    public override string ToString()
    {
        var text = new StringBuilder();
        double pace = Seconds / Math.Max(RealSeconds, 1e-3);
        text.AppendLine($"{Scene}, seed {Seed}: {Seconds:F0} seconds of play in {RealSeconds:F1}, {pace:F0} times as fast");
        var reached = TouchCounts.OrderByDescending(thing => thing.Value).Select(thing => $"{thing.Key} {thing.Value}");
        text.AppendLine($"{TouchCount} touches reached {TouchCounts.Count} things: {string.Join(", ", reached)}");
        if (NeverTouched.Count > 0) text.AppendLine($"Never touched: {string.Join(", ", NeverTouched)}");
        if (Coroutines is var (early, late)) text.AppendLine($"Routines: {early} after the first minute, {late} at the end");
        text.Append(HasPassed ? "No faults" : string.Join('\n', Faults));
        return text.ToString();
    }
}
