using Quillmark.Configuration.Local;
using Quillmark.Core;
using Quillmark.Device;

namespace Quillmark.AppStore;

/// <summary>Stands in where the system has no store of its own: shows the app's page on the web.</summary>
static class NativeAppStoreController
{
    const string pageKey = "App.StorePage";

    /// <param name="link">A link of the store's own scheme that ends with "id=" and the identifier.</param>
    public static void OpenAppInStore(string link)
    {
        if (ServiceContainer.GetService<IConfigurationService>()?.TryGetValue(pageKey, out string? page) == true && page != "")
            ExternalLinks.OpenPage(page + link[(link.IndexOf("id=", StringComparison.Ordinal) + 3)..]);
        else Log.Warning($"[NativeAppStoreController] {pageKey} names no page to open {link} with.");
    }
}
