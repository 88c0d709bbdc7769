namespace Quillmark.AppStoreVersion;

/// <summary>Settings for the check whether the installed version of the app is still supported.</summary>
/// <param name="minVersion">Oldest version of the app that may still be played.</param>
record struct AppStoreVersionProperties(bool isEnabled, string minVersion);
