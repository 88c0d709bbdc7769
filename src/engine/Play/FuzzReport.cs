using System.Text;

namespace Toybox;

/// <summary>Report on a <see cref="TouchFuzzer"/> run: its touches, and the errors that were found.</summary>
/// <param name="Seconds">Simulated time in seconds.</param>
/// <param name="RealSeconds">Real duration of the run in seconds.</param>
/// <param name="TouchCounts">Number of touches per object, by the object's name.</param>
/// <param name="NeverTouched">Names of touchable objects that no touch has reached.</param>
/// <param name="Coroutines">Lowest number of running coroutines in the second minute and in the last minute. Null after less than two
/// minutes.</param>
/// <param name="Faults">Errors that were found. Empty if the run has passed.</param>
public sealed record FuzzReport(string Scene, int Seed, double Seconds, double RealSeconds, int TouchCount,
    IReadOnlyDictionary<string, int> TouchCounts, IReadOnlyList<string> NeverTouched, (int Early, int Late)? Coroutines,
    IReadOnlyList<string> Faults)
{
    public bool HasPassed => Faults.Count == 0;

    public override string ToString()
    {
        var text = new StringBuilder();
        double speed = Seconds / Math.Max(RealSeconds, 1e-3);
        text.AppendLine($"{Scene}, seed {Seed}: {Seconds:F0} seconds of play in {RealSeconds:F1}, {speed:F0} times as fast");
        var touched = TouchCounts.OrderByDescending(entry => entry.Value).Select(entry => $"{entry.Key} {entry.Value}");
        text.AppendLine($"{TouchCount} touches reached {TouchCounts.Count} things: {string.Join(", ", touched)}");
        if (NeverTouched.Count > 0) text.AppendLine($"Never touched: {string.Join(", ", NeverTouched)}");
        if (Coroutines is var (early, late)) text.AppendLine($"Routines: {early} after the first minute, {late} at the end");
        text.Append(HasPassed ? "No faults" : string.Join('\n', Faults));
        return text.ToString();
    }
}
