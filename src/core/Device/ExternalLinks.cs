using System.ComponentModel;
using System.Diagnostics;
using Quillmark.PermissionManager;

namespace Quillmark.Device;

/// <summary>Opens web pages and e-mail links in the system's default apps.</summary>
public static class ExternalLinks
{
    // Time for which a program that opens a link is monitored for errors, in seconds. A program that runs longer is assumed to be the
    // browser itself.
    const float TimeoutSeconds = 5;

    static ExternalLinks() => World.Ended += () =>
    {
        Opening = null;
        Failed = null;
    };

    /// <summary>
    /// Raised with the address when a web page or e-mail link is opened. In a headless world, only the event is raised and no program is
    /// started.
    /// </summary>
    public static event Action<string>? Opening;

    /// <summary>
    /// Raised with the address when the system cannot open a web page or e-mail link, possibly some frames after the call.
    /// </summary>
    public static event Action<string>? Failed;

    /// <summary>
    /// Opens a web page in the browser. Refuses all URL schemes except http and https, since others could start a program.
    /// </summary>
    public static bool OpenPage(string url) => Open(url, "https", "http");

    /// <summary>Opens a new e-mail in the system's mail app.</summary>
    /// <param name="url">Address that begins with "mailto:".</param>
    public static bool OpenEmail(string url) => Open(url, "mailto");

    /// <summary>
    /// Returns the address of a link as a person can enter it by hand: the whole address of a web page, or only the recipient of an e-mail.
    /// </summary>
    public static string GetReadableAddress(string url)
    {
        const string EmailPrefix = "mailto:";
        return url.StartsWith(EmailPrefix, StringComparison.OrdinalIgnoreCase) ? url[EmailPrefix.Length..].Split('?')[0] : url;
    }

    static bool Open(string url, params ReadOnlySpan<string> schemes)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || !schemes.Contains(uri.Scheme))
        {
            Log.Warning($"[Links] Refused to open {url}");
            return false;
        }
        Opening?.Invoke(uri.AbsoluteUri);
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

    // On some systems, the started program is a helper that looks for a browser. If it finds none, it exits with an error code.
    static IEnumerator<Wait> WatchProgram(Process program, string url)
    {
        using (program)
        {
            double end = Time.UnscaledNow + TimeoutSeconds;
            while (!program.HasExited && Time.UnscaledNow < end) yield return Wait.NextFrame;
            if (program.HasExited && program.ExitCode != 0) Fail(url, $"Exit code {program.ExitCode}.");
        }
    }

    static void Fail(string url, string reason)
    {
        Log.Warning($"[Links] The system cannot open {url}: {reason}");
        Failed?.Invoke(url);
    }
}
