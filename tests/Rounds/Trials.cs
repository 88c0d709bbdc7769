using System.Reflection;
using Xunit;

namespace Toybox.Rounds;

/// <summary>
/// Puts every <see cref="Round"/> of a test project through the table of trials. A play set has one line:
/// <c>public sealed class FarmTrials() : Trials(FarmSet.Register);</c>
/// </summary>
public abstract class Trials
{
    // Drawn once: the table is read several times in a run.
    static readonly int[] seeds = EnvironmentVariable("TOYBOX_SEEDS") is { } count
        ? [.. Enumerable.Range(0, int.Parse(count)).Select(_ => Random.Shared.Next(1_000_000))] : [Seed];

    /// <param name="register">Makes the scenes of the play set known.</param>
    protected Trials(Action register) => register();

    /// <summary>
    /// Each round with each trial and seed; with <c>./test NAME --only WORDS</c> those that have all the words in their names.
    /// </summary>
    public static TheoryData<string, string, int> Table
    {
        get
        {
            var rows = (from round in Rounds
                        from trial in Trial.All.Keys
                        where New(round).RunsTrial(trial) && (trial != Trial.Pictures || Pictures is not null)
                        where NameFilter.All(word => $"{round.Name} {New(round).Place} {trial}"
                            .Contains(word, StringComparison.OrdinalIgnoreCase))
                        from seed in seeds
                        select (round.Name, trial, seed)).ToList();
            return rows.Count > 0 ? [.. rows]
                : throw new RoundException($"There is no round, or no trial of one, named \"{string.Join(' ', NameFilter)}\".");
        }
    }

    static IEnumerable<Type> Rounds =>
        Assembly.GetEntryAssembly()!.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Round)) && type is { IsAbstract: false, IsNested: false }).OrderBy(type => type.Name);

    protected static int Seed => EnvironmentVariable("TOYBOX_SEED") is { } seed ? int.Parse(seed) : 1;

    static int ChildSeconds => EnvironmentVariable("TOYBOX_CHILD") is { } seconds ? int.Parse(seconds) : TrialOptions.DefaultChildSeconds;

    protected static string? Pictures => EnvironmentVariable("TOYBOX_PICTURES");

    static string[] NameFilter => EnvironmentVariable("TOYBOX_ONLY")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    [Theory]
    [MemberData(nameof(Table), MemberType = typeof(Trials))]
    public void The_round_holds(string round, string trial, int seed)
    {
        var type = Rounds.First(type => type.Name == round);
        string? pictures = seeds.Length == 1 || Pictures is null ? Pictures : Path.Combine(Pictures, $"{seed}");
        Trial.Run(new(() => New(type), trial, seed, pictures) { ChildSeconds = ChildSeconds });
    }

    [Fact]
    public void Every_place_has_a_round()
    {
        string[] played = [.. Rounds.Select(round => New(round).Place)];
        string[] sets = [.. played.Select(PlaySet.EntrySceneFor)];
        string[] missing =
            [.. Scenes.Names.Except(played).Where(scene => PlaySet.EntrySceneFor(scene) is var set && set != scene && sets.Contains(set))];
        if (missing.Length > 0) throw new RoundException($"Nobody has written a round for {string.Join(", ", missing)}.");
    }

    [Fact]
    public void A_place_that_is_pulled_over_looks_as_it_will()
    {
        var changes = Rounds.Select(static round => PlaySet.EntrySceneFor(New(round).Place))
            .Distinct().SelectMany(EntryChanges.Changes).ToList();
        if (changes.Count > 0) throw new RoundException($"This changes when the child sets out for it:\n{string.Join("\n", changes)}");
    }

    [Fact]
    public void A_finger_that_misses_stays_in_the_place()
    {
        foreach (var round in Rounds) MissedDrags.Check(new(() => New(round), "a miss"));
    }

    static Round New(Type round) => (Round)Activator.CreateInstance(round)!;

    static string? EnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
