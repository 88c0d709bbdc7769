using System.ComponentModel;
using System.Diagnostics;
using Quillmark.PermissionManager;

namespace Quillmark.Device;

/// <summary>Hands web pages and letters to the program that the system has for them.</summary>
public static class ExternalLinks
{
    // Seconds. What still runs after them is the browser itself.
    const float Patience = 5;

    static ExternalLinks() => World.Ended += () => Opened = Failed = null;

    /// <summary>Raised with each address that is opened. Without a window nothing else happens.</summary>
    public static event Action<string>? Opened;

    /// <summary>Raised with an address that the system has no program for, perhaps some frames later.</summary>
    public static event Action<string>? Failed;

    /// <summary>Shows a page of the web. Any other kind of address is refused: it could start a program.</summary>
    public static bool OpenPage(string address) => Open(address, "https", "http");

    /// <param name="address">Begins with "mailto:".</param>
    public static bool OpenEmail(string address) => Open(address, "mailto");

    static bool Open(string address, params ReadOnlySpan<string> schemes)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !schemes.Contains(uri.Scheme))
        {
            Log.Warning($"[Links] Refused to open {address}");
            return false;
        }
        Opened?.Invoke(uri.AbsoluteUri);
        return World.IsHeadless || HandOver(uri.AbsoluteUri, new(uri.AbsoluteUri) { UseShellExecute = true });
    }

    internal static bool HandOver(string address, ProcessStartInfo opener)
    {
        try
        {
            if (Process.Start(opener) is { } program) MainThreadQueue.Instance.Enqueue(Watch(program, address));
            return true;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Fail(address, error.Message);
            return false;
        }
    }

    // Where a helper looks for the browser, only its exit code tells that there is none.
    static IEnumerator<Wait> Watch(Process program, string address)
    {
        using (program)
        {
            double end = Time.UnscaledNow + Patience;
            while (!program.HasExited && Time.UnscaledNow < end) yield return Wait.Frame;
            if (program.HasExited && program.ExitCode != 0) Fail(address, $"Exit code {program.ExitCode}.");
        }
    }

    static void Fail(string address, string reason)
    {
        Log.Warning($"[Links] The system cannot open {address}: {reason}");
        Failed?.Invoke(address);
    }
}
