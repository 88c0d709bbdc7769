using System.Text;

namespace Toybox;

/// <summary>What a <see cref="TouchFuzzer"/> has done to a scene, and what came of it.</summary>
/// <param name="Seconds">Of play.</param>
/// <param name="Took">Seconds that really passed.</param>
/// <param name="Reached">How often each thing was touched, by name.</param>
/// <param name="Missed">Things that can be touched and never were.</param>
/// <param name="Coroutines">The fewest that ran at once in the second minute, and in the last; none for shorter play.</param>
/// <param name="Faults">Everything that must not happen. None means that all is well.</param>
public sealed record FuzzReport(string Scene, int Seed, double Seconds, double Took, int Touches,
    IReadOnlyDictionary<string, int> Reached, IReadOnlyList<string> Missed, (int Early, int Late)? Coroutines, IReadOnlyList<string> Faults)
{
    public bool IsGood => Faults.Count == 0;

    public override string ToString()
    {
        var text = new StringBuilder();
        double pace = Seconds / Math.Max(Took, 1e-3);
        text.AppendLine($"{Scene}, seed {Seed}: {Seconds:F0} seconds of play in {Took:F1}, {pace:F0} times as fast");
        var reached = Reached.OrderByDescending(thing => thing.Value).Select(thing => $"{thing.Key} {thing.Value}");
        text.AppendLine($"{Touches} touches reached {Reached.Count} things: {string.Join(", ", reached)}");
        if (Missed.Count > 0) text.AppendLine($"Never touched: {string.Join(", ", Missed)}");
        if (Coroutines is var (early, late)) text.AppendLine($"Routines: {early} after the first minute, {late} at the end");
        text.Append(IsGood ? "No faults" : string.Join('\n', Faults));
        return text.ToString();
    }
}
