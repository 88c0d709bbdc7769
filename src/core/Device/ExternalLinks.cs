using System.ComponentModel;
using System.Diagnostics;
using Quillmark.PermissionManager;

namespace Quillmark.Device;

/// <summary>Hands web pages and letters to the program that the system has for them.</summary>
public static class ExternalLinks
{
    // Seconds. What still runs after them is the browser itself.
    const float TimeoutSeconds = 5;

    static ExternalLinks() => World.Ended += () => Opened = Failed = null;

    /// <summary>Raised with each address that is opened. Without a window nothing else happens.</summary>
    public static event Action<string>? Opened;

    /// <summary>Raised with an address that the system has no program for, perhaps some frames later.</summary>
    public static event Action<string>? Failed;

    /// <summary>Shows a page of the web. Any other kind of address is refused: it could start a program.</summary>
    public static bool OpenPage(string url) => Open(url, "https", "http");

    /// <param name="url">Begins with "mailto:".</param>
    public static bool OpenEmail(string url) => Open(url, "mailto");

    static bool Open(string url, params ReadOnlySpan<string> schemes)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || !schemes.Contains(uri.Scheme))
        {
            Log.Warning($"[Links] Refused to open {url}");
            return false;
        }
        Opened?.Invoke(uri.AbsoluteUri);
        return World.IsHeadless || StartProgram(uri.AbsoluteUri, new(uri.AbsoluteUri) { UseShellExecute = true });
    }

    internal static bool StartProgram(string url, ProcessStartInfo opener)
    {
        try
        {
            if (Process.Start(opener) is { } program) MainThreadQueue.Instance.Enqueue(WatchProgram(program, url));
            return true;
        }
        catch (Exception error) when (error is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Fail(url, error.Message);
            return false;
        }
    }

    // Where a helper looks for the browser, only its exit code tells that there is none.
    static IEnumerator<Wait> WatchProgram(Process program, string url)
    {
        using (program)
        {
            double end = Time.UnscaledNow + TimeoutSeconds;
            while (!program.HasExited && Time.UnscaledNow < end) yield return Wait.Frame;
            if (program.HasExited && program.ExitCode != 0) Fail(url, $"Exit code {program.ExitCode}.");
        }
    }

    static void Fail(string url, string reason)
    {
        Log.Warning($"[Links] The system cannot open {url}: {reason}");
        Failed?.Invoke(url);
    }
}
