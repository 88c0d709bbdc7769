using Quillmark.Crosspromo.Serialization;

namespace Quillmark.Crosspromo;

/// <summary>The store that the app is packaged for.</summary>
public interface ICrosspromoPlatform
{
    /// <summary>The app's own; it does not advertise itself.</summary>
    string BundleId { get; }

    string BuildCampaignUrl(string baseUrl, string bundleId);

    string GetCorrectBundleId(SerializedProduct product);

    string GetStoreUrl(SerializedProduct product);
}
