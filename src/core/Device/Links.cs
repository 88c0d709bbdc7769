using System.ComponentModel;
using System.Diagnostics;

namespace Quillmark.Device;

/// <summary>Hands web pages and letters to the program that the system has for them.</summary>
public static class Links
{
    static Links() => World.Ended += () => Opened = null;

    /// <summary>Raised with each address that is opened. Without a window nothing else happens.</summary>
    public static event Action<string>? Opened;

    /// <summary>Shows a page of the web. Any other kind of address is refused: it could start a program.</summary>
    public static bool OpenPage(string address) => Open(address, "https", "http");

    /// <param name="address">Begins with "mailto:".</param>
    public static bool OpenLetter(string address) => Open(address, "mailto");

    static bool Open(string address, params ReadOnlySpan<string> schemes)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !schemes.Contains(uri.Scheme))
        {
            Log.Warning($"[Links] Refused to open {address}");
            return false;
        }
        Opened?.Invoke(uri.AbsoluteUri);
        if (World.IsHeadless) return true;
        try
        {
            using var program = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"[Links] The system cannot open {uri.AbsoluteUri}: {error.Message}");
            return false;
        }
    }
}
