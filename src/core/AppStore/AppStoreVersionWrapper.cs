namespace Quillmark.AppStoreVersion;

/// <summary>
/// Platform-specific part of the minimum app version check. On platforms without an app store, only logs the required version.
/// </summary>
static class AppStoreVersionWrapper
{
    public static bool NeedsUpdate(string version)
    {
        Log.Info($"AppStoreVersionWrapper Info: Application Needs to update to Version : {version}");
        return true;
    }
}
