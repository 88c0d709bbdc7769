using Mobbi;
using static Mobbi.MobbiIAPProductID;

namespace Toybox.Game;

/// <summary>Catalogue of all activities. Upcoming activities come last.</summary>
static class Catalogue
{
    static readonly MobbiIAPProductID[] miniPacks = [AllTheFeelings];

    public static IReadOnlyList<IAPProductData> All { get; private set; } = [];

    public static void Register()
    {
        var activities = Enum.GetValues<MobbiIAPProductID>().Where(static id => id != Invalid).Select(CreateEntry);
        All = [.. activities.OrderBy(static entry => entry.IsComingSoon)];
        foreach (var entry in All)
        {
            string folder = entry.isPuzzle ? "Single Puzzles" : "Single Activities";
            Assets.Register($"ProductData/{folder}/{entry.iapProductId}", () => entry);
            Assets.Register<IPrefab>(entry.DescriptionTemplate, () => new ActivityDescription(entry));
        }
    }

    static IAPProductData CreateEntry(MobbiIAPProductID id) => new()
    {
        iapProductId = id,
        sceneName = GetSceneName(id),
        isPuzzle = IsPuzzle(id),
        isMiniPack = miniPacks.Contains(id),
    };

    /// <summary>Returns an activity's banner image for the main menu, or null if it has none.</summary>
    public static Texture? GetBanner(IAPProductData entry) =>
        Assets.Get<Texture>($"Assets/VyxMain/MainMenuBanners/{entry.iapProductId}.webp");

    // Returns the name of an activity's main scene. Returns an empty string for an unfinished activity, so that the menu cannot open it.
    static string GetSceneName(MobbiIAPProductID id) => PlaySetEntry.All.Any(set => set.InMenu.Contains(id)) ? id.ToString() : "";

    static bool IsPuzzle(MobbiIAPProductID id) => id.ToString().StartsWith("Puzzle_", StringComparison.Ordinal);
}
