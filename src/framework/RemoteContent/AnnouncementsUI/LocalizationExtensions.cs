using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Extension method that finds the translated headline of an announcement.</summary>
public static class LocalizationExtensions
{
    static readonly string[] laguangeCodesFallbacks = ["en", "es-us", "en-gb"];

    /// <summary>
    /// Returns the headline of an announcement in the app's current language, or else in English or Spanish. Returns null if there is no
    /// such translation.
    /// </summary>
    public static IHeadline? GetHeadline(this IHostAppInterface hostAppInterface, IAnnouncement announcement)
    {
        foreach (string code in laguangeCodesFallbacks.Prepend(hostAppInterface.GetLanguageCode()))
            if (announcement.TryGetHeadline(code, out var headline)) return headline;
        return null;
    }
}
