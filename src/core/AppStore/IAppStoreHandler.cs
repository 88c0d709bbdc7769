namespace Quillmark.AppStore;

/// <summary>Opens pages of the platform's app store.</summary>
public interface IAppStoreHandler
{
    void OnOpenAppInStore(string appId, bool forceOverrideController = true);

    void OnOpenAppInStore(iOSProductData productData, bool forceOverrideController = true);

    bool IsIOSOnMac();
}
