using System.Security.Cryptography;
using System.Text;
using Quillmark.Configuration.Local;
using Quillmark.Core;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// What the configuration says of the server for announcements and other apps. Ours names none, and then nobody is asked.
/// </summary>
public static class ContentServer
{
    public static string BaseUrl => GetSetting("App.ContentAddress").TrimEnd('/');

    /// <summary>The word for the store that the app is packaged for.</summary>
    public static string Store => GetSetting("App.AppStore");

    /// <summary>The address of a page in that store, up to where an app's identifier is added.</summary>
    public static string StorePageUrl => GetSetting("App.StorePage");

    public static bool IsConfigured => BaseUrl != "" && Store != "";

    /// <summary>By which the server knows an app: 64 small hexadecimal digits.</summary>
    public static string HashOf(string bundleId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(bundleId)));

    static string GetSetting(string key) =>
        ServiceContainer.GetService<IConfigurationService>()?.TryGetValue(key, out string? value) == true ? value : "";
}
