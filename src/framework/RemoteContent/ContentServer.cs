using System.Security.Cryptography;
using System.Text;
using Quillmark.Configuration.Local;
using Quillmark.Core;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Configuration of the server for announcements and cross-promotion. There is none by default, and the app then sends no requests.
/// </summary>
public static class ContentServer
{
    public static string BaseUrl => GetSetting("App.ContentAddress").TrimEnd('/');

    /// <summary>Name of the app store that the app is published in. Empty if not configured.</summary>
    public static string Store => GetSetting("App.AppStore");

    /// <summary>Base URL of the store's app pages. Append an app's bundle ID to get its page.</summary>
    public static string StorePageUrl => GetSetting("App.StorePage");

    public static bool IsConfigured => BaseUrl != "" && Store != "";

    /// <summary>Returns the ID of an app on the server: the SHA-256 hash of its bundle ID, in lower-case hexadecimal digits.</summary>
    public static string ComputeHash(string bundleId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(bundleId)));

    static string GetSetting(string key) =>
        ServiceContainer.GetService<IConfigurationService>()?.TryGetValue(key, out string? value) == true ? value : "";
}
