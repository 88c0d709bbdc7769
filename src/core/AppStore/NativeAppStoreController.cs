using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;

namespace Quillmark.AppStore;

/// <summary>Opens an app's web page on platforms without an app store.</summary>
static class NativeAppStoreController
{
    const string pageKey = "App.StorePage";

    /// <summary>Opens the web page of the app that a store link refers to. The page's base URL comes from the configuration.</summary>
    /// <param name="link">Store link that ends with "id=" and the app's identifier.</param>
    public static void OpenAppInStore(string link)
    {
        var configuration = ServiceContainer.GetService<IConfigurationService>();
        if (configuration?.TryGetValue(pageKey, out string? page) != true || page == "")
        {
            Log.Warning($"[NativeAppStoreController] {pageKey} names no page to open {link} with.");
            return;
        }
        const string idPrefix = "id=";
        string identifier = link[(link.IndexOf(idPrefix, StringComparison.Ordinal) + idPrefix.Length)..];
        ExternalLinks.OpenPage(page + identifier);
    }
}
