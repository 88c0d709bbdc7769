namespace Quillmark.AppStoreVersion;

/// <summary>Settings of the version check.</summary>
/// <param name="minVersion">Oldest version of the app that may still be played.</param>
record struct AppStoreVersionProperties(bool isEnabled, string minVersion);
