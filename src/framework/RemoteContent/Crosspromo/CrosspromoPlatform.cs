using Quillmark.Crosspromo.Serialization;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>App store in which the app is published. Determines the IDs and URLs of promoted apps.</summary>
public sealed class CrosspromoPlatform(
    string campaignFlavor, string bundleId, Func<SerializedProduct, string?> bundleSelector,
    Func<SerializedProduct, string> storeUrlBuilder) : ICrosspromoPlatform
{
    public static readonly CrosspromoPlatform Playstore = new("playstore", AppInfo.Identifier,
        static app => app.PlaystoreBundleId, static app => GetStorePageUrl(app.PlaystoreBundleId));
    public static readonly CrosspromoPlatform Appstore = new("appstore", AppInfo.Identifier,
        static app => app.AppstoreBundleId, static app => $"{GetStorePageUrl(app.AppstoreAppId)}?mt=8");
    public static readonly CrosspromoPlatform Amazonstore = new("amazonstore", AppInfo.Identifier,
        static app => app.AmazonstoreBundleId, static app => GetStorePageUrl(app.AmazonstoreBundleId));
    public static readonly CrosspromoPlatform Unknown = new("", "", static _ => "", static _ => "");

    public string BundleId => bundleId;

    string Flavor => campaignFlavor;

    public static CrosspromoPlatform FromStoreName(string storeName)
    {
        CrosspromoPlatform[] platforms = [Playstore, Appstore, Amazonstore];
        return platforms.FirstOrDefault(platform => platform.Flavor == storeName) ?? Unknown;
    }

    public string BuildCampaignUrl(string baseUrl, string bundleId)
    {
        string hash = ContentServer.ComputeHash(bundleId);
        return $"{baseUrl}/media/campaigns/{campaignFlavor}/{hash[..5]}/{hash}.json";
    }

    public string GetCorrectBundleId(SerializedProduct product) => bundleSelector(product) ?? "";

    public string GetStoreUrl(SerializedProduct product) =>
        product.CustomUrl is { Length: > 0 } customUrl ? customUrl : storeUrlBuilder(product);

    public override string ToString() => $"[CrosspromoPlatform:{campaignFlavor} - {bundleId}]";

    static string GetStorePageUrl(string? id) => ContentServer.StorePageUrl + Uri.EscapeDataString(id ?? "");
}
