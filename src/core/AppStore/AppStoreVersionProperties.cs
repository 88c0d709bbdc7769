namespace Quillmark.AppStoreVersion;

/// <summary>Settings for the minimum app version check.</summary>
/// <param name="minVersion">Oldest app version that is still supported.</param>
record struct AppStoreVersionProperties(bool isEnabled, string minVersion);
