using System.Security.Cryptography;
using System.Text;
using Quillmark.Configuration.Local;
using Quillmark.Core;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Configuration of the server for announcements and cross-promotion. By default, there is no server, and no requests are sent.
/// </summary>
public static class ContentServer
{
    public static string BaseUrl => GetSetting("App.ContentAddress").TrimEnd('/');

    /// <summary>Name of the app store in which the app is published.</summary>
    public static string Store => GetSetting("App.AppStore");

    /// <summary>Base URL of the app store's pages, to which the bundle ID of an app is appended.</summary>
    public static string StorePageUrl => GetSetting("App.StorePage");

    public static bool IsConfigured => BaseUrl != "" && Store != "";

    /// <summary>Returns the ID of an app on the server: the SHA-256 hash of the bundle ID in lower-case hexadecimal digits.</summary>
    public static string ComputeHash(string bundleId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(bundleId)));

    static string GetSetting(string key) =>
        ServiceContainer.GetService<IConfigurationService>()?.TryGetValue(key, out string? value) == true ? value : "";
}
