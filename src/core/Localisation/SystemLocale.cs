using System.Runtime.InteropServices;
using SDL;

namespace Quillmark.Localisation;

/// <summary>Reads the preferred language and country from the operating system.</summary>
public static unsafe class SystemLocale
{
    static SystemLocale() => World.Ended += () => Detect = DetectFromSystem;

    /// <summary>
    /// Codes of the system's preferred language and country, such as "pt" and "BR". The country may be empty. Defaults to US English.
    /// </summary>
    public static (string Language, string Country) Default => Detect();

    internal static Func<(string Language, string Country)> Detect { get; set; } = DetectFromSystem;

    static (string, string) DetectFromSystem()
    {
        int count;
        var locales = SDL3.SDL_GetPreferredLocales(&count);
        try
        {
            if (locales == null || count == 0) return ("en", "US");
            var preferred = locales[0];
            return (Marshal.PtrToStringUTF8((nint)preferred->language) ?? "", Marshal.PtrToStringUTF8((nint)preferred->country) ?? "");
        }
        finally { SDL3.SDL_free((nint)locales); }
    }
}
