using Quillmark.Crosspromo.Serialization;

namespace Quillmark.Crosspromo;

/// <summary>App store in which the app is published. Determines the IDs and URLs of promoted apps.</summary>
public interface ICrosspromoPlatform
{
    /// <summary>Bundle ID of this app, which is left out of the cross-promotion campaign.</summary>
    string BundleId { get; }

    string BuildCampaignUrl(string baseUrl, string bundleId);

    string GetCorrectBundleId(SerializedProduct product);

    string GetStoreUrl(SerializedProduct product);
}
