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
            foreach (var playthroughType in PlaythroughTypes)
                foreach (string trial in Trial.All.Keys)
                {
                    if (!IsIncluded(playthroughType, trial)) continue;
                    foreach (int seed in PlaythroughSettings.Seeds) cases.Add(playthroughType.Name, trial, seed);
                }
            if (cases.Count > 0) return cases;
            string filters = string.Join(' ', PlaythroughSettings.NameFilters);
            throw new PlaythroughException($"No trial is named \"{filters}\". The trial \"{Trial.Pictures}\" needs --pictures.");
        }
    }

    static IEnumerable<Type> PlaythroughTypes => Assembly.GetEntryAssembly()!.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Playthrough)) && type is { IsAbstract: false, IsNested: false }).OrderBy(type => type.Name);

    [Theory]
    [MemberData(nameof(TrialCases), MemberType = typeof(PlaythroughTests))]
    public void Playthrough_passes_trial(string playthrough, string trial, int seed)
    {
        var playthroughType = PlaythroughTypes.First(type => type.Name == playthrough);
        TrialOptions options = new(() => CreatePlaythrough(playthroughType), trial, seed, PlaythroughSettings.GetPictureFolder(seed));
        Trial.Run(options with { RandomTouchSeconds = PlaythroughSettings.RandomTouchSeconds });
    }

    [Fact]
    public void Every_scene_has_a_playthrough()
    {
        string[] testedScenes = [.. PlaythroughTypes.Select(playthroughType => CreatePlaythrough(playthroughType).SceneName)];
        string[] entryScenes = [.. testedScenes.Select(PlaySet.PrepareEntryScene)];
        string[] missing = [.. Scenes.Names.Except(testedScenes).Where(IsSubScene)];
        if (missing.Length > 0) throw new PlaythroughException($"There is no playthrough for {string.Join(", ", missing)}.");

        bool IsSubScene(string scene)
        {
            string entryScene = PlaySet.PrepareEntryScene(scene);
            return entryScene != scene && entryScenes.Contains(entryScene);
        }
    }

    [Fact]
    public void Scene_does_not_change_when_a_transition_to_it_begins()
    {
        var popIns = PlaythroughTypes.Select(static type => PlaySet.PrepareEntryScene(CreatePlaythrough(type).SceneName))
            .Distinct().SelectMany(PopInDetector.FindPopIns).ToList();
        if (popIns.Count > 0)
            throw new PlaythroughException($"These objects change when a transition begins:\n{string.Join("\n", popIns)}");
    }

    [Fact]
    public void Drag_that_misses_all_objects_does_not_change_the_scene()
    {
        foreach (var playthroughType in PlaythroughTypes) MissedDragCheck.Check(new(() => CreatePlaythrough(playthroughType), "a miss"));
    }

    static Playthrough CreatePlaythrough(Type playthroughType) => (Playthrough)Activator.CreateInstance(playthroughType)!;

    static bool IsIncluded(Type playthroughType, string trial)
    {
        if (!CreatePlaythrough(playthroughType).RunsTrial(trial)) return false;
        bool lacksFolder = trial == Trial.Pictures && PlaythroughSettings.PictureFolder is null;
        return !lacksFolder && IsSelected(playthroughType, trial);
    }

    static bool IsSelected(Type playthroughType, string trial)
    {
        string names = $"{playthroughType.Name} {CreatePlaythrough(playthroughType).SceneName} {trial}";
        return Array.TrueForAll(PlaythroughSettings.NameFilters, word => names.Contains(word, StringComparison.OrdinalIgnoreCase));
    }
}
