namespace Mobbi;

/// <summary>Knows which activities have something new that the child has not played yet.</summary>
public static class IAPHelper
{
    /// <summary>What is new in <see cref="APP_VERSION"/>.</summary>
    public static readonly MobbiIAPProductID[] UPDATED_PRODUCT_IDS = [MobbiIAPProductID.RaceOn];

    /// <summary>The version of the content. With a higher one, badges come back.</summary>
    public static readonly string APP_VERSION = "31.0.0";

    public static bool HasPlayedUpdatedContent(MobbiIAPProductID id) =>
        !UPDATED_PRODUCT_IDS.Contains(id) || Preferences.GetInt(KeyOf(id)) == 1;

    public static void MarkUpdatedContentPlayed(MobbiIAPProductID id)
    {
        if (UPDATED_PRODUCT_IDS.Contains(id)) Preferences.Set(KeyOf(id), 1);
    }

    static string KeyOf(MobbiIAPProductID id) => $"{id}_{APP_VERSION}";
}
