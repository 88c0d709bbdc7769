using Mobbi;
using static Mobbi.MobbiIAPProductID;

namespace Toybox.Game;

/// <summary>All activities of the app. Those whose play set is not built yet wait at the end.</summary>
static class Catalogue
{
    static readonly MobbiIAPProductID[] miniPacks = [AllTheFeelings];

    public static IReadOnlyList<IAPProductData> All { get; private set; } = [];

    public static void Register()
    {
        All = [.. Enum.GetValues<MobbiIAPProductID>().Where(static id => id != Invalid).Select(static id => new IAPProductData
        {
            iapProductId = id, sceneName = SceneOf(id), isPuzzle = IsPuzzle(id), isMiniPack = miniPacks.Contains(id),
        }).OrderBy(static entry => entry.IsComingSoon)];
        foreach (var entry in All)
        {
            Assets.Add($"ProductData/Single {(entry.isPuzzle ? "Puzzles" : "Activities")}/{entry.iapProductId}", () => entry);
            Assets.Add<IPrefab>(entry.DescriptionTemplate, () => new ActivityDescription(entry));
        }
    }

    /// <summary>The wide picture of an activity.</summary>
    public static Texture? BannerOf(IAPProductData entry) =>
        Assets.Get<Texture>($"Assets/VyxMain/MainMenuBanners/{entry.iapProductId}.webp");

    // A play set that is not whole yet has scenes, but the menu does not open them.
    static string SceneOf(MobbiIAPProductID id) => PlaySetEntry.All.Any(set => set.InMenu.Contains(id)) ? id.ToString() : "";

    static bool IsPuzzle(MobbiIAPProductID id) => id.ToString().StartsWith("Puzzle_", StringComparison.Ordinal);
}
