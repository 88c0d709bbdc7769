namespace Quillmark.AppStore;

/// <summary>Parameters of an app's page in the iOS store.</summary>
public record struct iOSProductData(string identifier, string campaign, string provider, int mediaType);
