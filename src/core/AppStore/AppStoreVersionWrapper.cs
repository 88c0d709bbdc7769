namespace Quillmark.AppStoreVersion;

/// <summary>Where a platform would ask its store.</summary>
static class AppStoreVersionWrapper
{
    public static bool NeedsUpdate(string version)
    {
        Log.Info($"AppStoreVersionWrapper Info: Application Needs to update to Version : {version}");
        return true;
    }
}
