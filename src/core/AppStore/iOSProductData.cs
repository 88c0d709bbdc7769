namespace Quillmark.AppStore;

/// <summary>An app as the store of other devices knows it.</summary>
public record struct iOSProductData(string identifier, string campaign, string provider, int mediaType);
