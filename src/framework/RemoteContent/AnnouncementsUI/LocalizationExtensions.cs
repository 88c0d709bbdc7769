using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

/// <summary>Extension methods for the texts of announcements.</summary>
public static class LocalizationExtensions
{
    static readonly string[] laguangeCodesFallbacks = ["en", "es-us", "en-gb"];

    /// <summary>
    /// Returns the headline of an announcement in the current language or, if there is none, in a widely used language. Returns null if
    /// there is no headline.
    /// </summary>
    public static IHeadline? GetHeadline(this IHostAppInterface hostAppInterface, IAnnouncement announcement)
    {
        foreach (string code in laguangeCodesFallbacks.Prepend(hostAppInterface.GetLanguageCode()))
            if (announcement.TryGetHeadline(code, out var headline)) return headline;
        return null;
    }
}
