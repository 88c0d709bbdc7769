using System.Reflection;
using Xunit;

namespace Toybox.Playthroughs;

/// <summary>
/// Base class for the end-to-end tests of a play set. Runs all tests in <see cref="Trial.All"/> with every <see cref="Playthrough"/> in its
/// test project. A play set only needs to derive a class: <c>public sealed class FarmPlaythroughTests() :
/// PlaythroughTests(FarmSet.Register);</c>
/// </summary>
public abstract class PlaythroughTests
{
    // Seeds with which each test is run. They are chosen only once, because the table of test cases is evaluated several times.
    static readonly int[] seeds = EnvironmentVariable("TOYBOX_SEEDS") is { } count
        ? [.. Enumerable.Range(0, int.Parse(count)).Select(_ => Random.Shared.Next(1_000_000))] : [Seed];

    /// <summary>Prepares the tests of a play set.</summary>
    /// <param name="register">Registers the scenes of the play set.</param>
    protected PlaythroughTests(Action register) => register();

    /// <summary>
    /// Test cases: all combinations of playthrough, test and seed. <c>./test NAME --only WORDS</c> runs the test cases whose names contain
    /// all the words.
    /// </summary>
    public static TheoryData<string, string, int> TrialCases
    {
        get
        {
            TheoryData<string, string, int> cases = [];
            foreach (var playthrough in Playthroughs)
                foreach (string trial in Trial.All.Keys)
                {
                    if (!IsIncluded(playthrough, trial)) continue;
                    foreach (int seed in seeds) cases.Add(playthrough.Name, trial, seed);
                }
            if (cases.Count == 0)
                throw new PlaythroughException($"There is no playthrough, or no trial of one, named \"{string.Join(' ', NameFilters)}\".");
            return cases;
        }
    }

    static IEnumerable<Type> Playthroughs => Assembly.GetEntryAssembly()!.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Playthrough)) && type is { IsAbstract: false, IsNested: false }).OrderBy(type => type.Name);

    protected static int Seed => EnvironmentVariable("TOYBOX_SEED") is { } seed ? int.Parse(seed) : 1;

    static int RandomTouchSeconds =>
        EnvironmentVariable("TOYBOX_CHILD") is { } seconds ? int.Parse(seconds) : TrialOptions.DefaultRandomTouchSeconds;

    /// <summary>Folder for storyboards and for screenshots of failures, or null to save none.</summary>
    protected static string? PictureFolder => EnvironmentVariable("TOYBOX_PICTURES");

    static string[] NameFilters => EnvironmentVariable("TOYBOX_ONLY")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    [Theory]
    [MemberData(nameof(TrialCases), MemberType = typeof(PlaythroughTests))]
    public void Playthrough_passes_trial(string playthrough, string trial, int seed)
    {
        var type = Playthroughs.First(type => type.Name == playthrough);
        string? pictures = seeds.Length == 1 || PictureFolder is null ? PictureFolder : Path.Combine(PictureFolder, $"{seed}");
        Trial.Run(new(() => CreatePlaythrough(type), trial, seed, pictures) { RandomTouchSeconds = RandomTouchSeconds });
    }

    [Fact]
    public void Every_scene_has_a_playthrough()
    {
        string[] testedScenes = [.. Playthroughs.Select(playthrough => CreatePlaythrough(playthrough).SceneName)];
        string[] entryScenes = [.. testedScenes.Select(PlaySet.SelectEntryScene)];
        string[] missing = [.. Scenes.Names.Except(testedScenes).Where(IsSubScene)];
        if (missing.Length > 0) throw new PlaythroughException($"There is no playthrough for {string.Join(", ", missing)}.");

        bool IsSubScene(string scene)
        {
            string entryScene = PlaySet.SelectEntryScene(scene);
            return entryScene != scene && entryScenes.Contains(entryScene);
        }
    }

    [Fact]
    public void Scene_does_not_change_when_a_transition_to_it_begins()
    {
        var changes = Playthroughs.Select(static playthrough => PlaySet.SelectEntryScene(CreatePlaythrough(playthrough).SceneName))
            .Distinct().SelectMany(EntryChangeDetector.Find).ToList();
        if (changes.Count > 0)
            throw new PlaythroughException($"These objects change when a transition begins:\n{string.Join("\n", changes)}");
    }

    [Fact]
    public void Drag_that_misses_all_objects_does_not_change_the_scene()
    {
        foreach (var playthrough in Playthroughs) MissedDragCheck.Check(new(() => CreatePlaythrough(playthrough), "a miss"));
    }

    static Playthrough CreatePlaythrough(Type playthrough) => (Playthrough)Activator.CreateInstance(playthrough)!;

    static bool IsIncluded(Type playthrough, string trial)
    {
        if (!CreatePlaythrough(playthrough).RunsTrial(trial)) return false;
        bool lacksFolder = trial == Trial.Pictures && PictureFolder is null;
        return !lacksFolder && IsSelected(playthrough, trial);
    }

    static bool IsSelected(Type playthrough, string trial)
    {
        string names = $"{playthrough.Name} {CreatePlaythrough(playthrough).SceneName} {trial}";
        return Array.TrueForAll(NameFilters, word => names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }

    static string? EnvironmentVariable(string name) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
