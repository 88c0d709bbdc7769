using Mobbi.CreativeBuilding.Models;
using Mobbi.CreativeBuilding.Packs;
using static Mobbi.MobbiIAPProductID;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.CreativeBuilding;

namespace Mobbi.CreativeBuilding;

/// <summary>Registers the building activity, with brick puzzles, free building and additional puzzle packs.</summary>
public static class CreativeBuildingSet
{
    public const string SceneName = "CreativeBuilding";
    public const string PuzzlesName = SceneName + "/Puzzles";
    public const string FreeName = SceneName + "/Free";

    internal static readonly Lesson Puzzles = new(Text.brick_puzzles_header, Goal.iq_spatial_awareness);
    internal static readonly Lesson Free = new(Text.free_build_header, Goal.iq_creative_solutions);

    /// <summary>
    /// All puzzle packs. Each has its own menu item and a scene of the same name. Its models are created when the scene is opened.
    /// </summary>
    internal static readonly (MobbiIAPProductID Activity, Func<Book> Book)[] AllPacks =
    [
        (Puzzle_Numbers, static () => NumberPages.Book),
        (Puzzle_Summer, static () => SummerPages.Book),
        (Puzzle_Animals, static () => AnimalPages.Book),
        (Puzzle_Cakes, static () => CakePages.Book),
        (Puzzle_Winter, static () => WinterPages.Book),
        (Puzzle_Rainbows, static () => RainbowPages.Book),
        (Puzzle_Spring, static () => SpringPages.Book),
        (Puzzle_Bath, static () => BathPages.Book),
        (Puzzle_Seaside, static () => SeasidePages.Book),
        (Puzzle_Wild, static () => WildPages.Book),
        (Puzzle_Boo, static () => BooPages.Book),
        (Puzzle_NorthPole, static () => NorthPolePages.Book),
    ];

    /// <summary>
    /// Returns a finished brick model of a puzzle pack, with the pack's landscape and lighting, for the picture in the menu.
    /// </summary>
    public static (Toy Model, IPrefab Land, LightingPreset Light) GetModel(MobbiIAPProductID pack, string name)
    {
        var book = AllPacks.Single(entry => entry.Activity == pack).Book();
        return (book.Pages.Single(page => page.Model.Name == name).Model.CreateToy(), book.Backdrop!, book.Lighting);
    }

    public static void Register()
    {
        BuildingSounds.Book.Install();
        Lessons.Register(SceneName, Puzzles, Free);
        foreach (string name in (string[])[SceneName, PuzzlesName])
            Scenes.Register(name, static () => new PuzzleScene(MobbiIAPProductID.CreativeBuilding, Puzzles, FirstPages.Book, FreeName));
        Scenes.Register(FreeName, static () => new FreeScene());
        Scenes.Register($"{SceneName}/Models", static () => new ModelGallery(FirstPages.Book));
        foreach (var (activity, book) in AllPacks)
        {
            Lesson lesson = new($"{activity}/brick_puzzles_header", Goal.iq_spatial_awareness);
            Lessons.Register($"{activity}", lesson);
            Scenes.Register($"{activity}", () => new PuzzleScene(activity, lesson, book()));
            Scenes.Register($"{SceneName}/Models/{activity}", () => new ModelGallery(book()));
        }
    }
}
