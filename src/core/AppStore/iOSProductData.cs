namespace Quillmark.AppStore;

/// <summary>Parameters for opening an app's page in the iOS app store.</summary>
public record struct iOSProductData(string identifier, string campaign, string provider, int mediaType);
