namespace Quillmark.AppStoreVersion;

/// <param name="minVersion">The oldest version that may still be played.</param>
record struct AppStoreVersionProperties(bool isEnabled, string minVersion);
