using Quillmark.Announcements;

namespace Quillmark.AnnouncementsUI;

public static class LocalizationExtensions
{
    static readonly string[] laguangeCodesFallbacks = ["en", "es-us", "en-gb"];

    /// <summary>In the language that is spoken, or else in one that many read.</summary>
    public static IHeadline? GetHeadline(this IHostAppInterface hostAppInterface, IAnnouncement announcement)
    {
        foreach (string code in laguangeCodesFallbacks.Prepend(hostAppInterface.GetLanguageCode()))
            if (announcement.TryGetHeadline(code, out var headline)) return headline;
        return null;
    }
}
