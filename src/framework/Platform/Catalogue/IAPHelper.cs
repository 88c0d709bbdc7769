namespace Mobbi;

/// <summary>Tracks which activities (mini-games) have new content that the player has not opened yet.</summary>
public static class IAPHelper
{
    /// <summary>Activities (mini-games) with new content in the current <see cref="APP_VERSION"/>.</summary>
    public static readonly MobbiIAPProductID[] UPDATED_PRODUCT_IDS = [MobbiIAPProductID.RaceOn];

    /// <summary>Version of the app's content. A new version makes the badges for new content appear again.</summary>
    public static readonly string APP_VERSION = "31.0.0";

    public static bool HasPlayedUpdatedContent(MobbiIAPProductID id) =>
        !UPDATED_PRODUCT_IDS.Contains(id) || Preferences.GetInt(GetKey(id)) == 1;

    public static void MarkUpdatedContentPlayed(MobbiIAPProductID id)
    {
        if (UPDATED_PRODUCT_IDS.Contains(id)) Preferences.Set(GetKey(id), 1);
    }

    static string GetKey(MobbiIAPProductID id) => $"{id}_{APP_VERSION}";
}
