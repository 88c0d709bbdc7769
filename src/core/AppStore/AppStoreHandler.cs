using Quillmark.Core;
using Quillmark.Device;

namespace Quillmark.AppStore;

/// <summary>Opens app store pages. In development mode, only logs the request.</summary>
public class AppStoreHandler : Singleton<AppStoreHandler>, IAppStoreHandler
{
    public virtual void OnOpenAppInStore(string appId, bool forceOverrideController = true)
    {
        if (AppInfo.IsDevelopment) Log.Info("AppStoreHandler::OnOpenAppInStore - Not supported in Editor");
        else NativeAppStoreController.OpenAppInStore($"market://details?id={Uri.EscapeDataString(appId)}");
    }

    public virtual void OnOpenAppInStore(iOSProductData productData, bool forceOverrideController = true) =>
        Log.Info("AppStoreHandler::OnOpenAppInStore - Not supported in for this platform");

    public virtual bool IsIOSOnMac()
    {
        Log.Info("AppStoreHandler::IsIOSOnMac - Not supported in for this platform");
        return false;
    }
}
