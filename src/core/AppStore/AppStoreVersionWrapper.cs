namespace Quillmark.AppStoreVersion;

/// <summary>
/// Platform-specific part of the check for the minimum version of the app. On platforms without an app store, it only logs the required
/// version.
/// </summary>
static class AppStoreVersionWrapper
{
    public static bool NeedsUpdate(string version)
    {
        Log.Info($"AppStoreVersionWrapper Info: Application Needs to update to Version : {version}");
        return true;
    }
}
