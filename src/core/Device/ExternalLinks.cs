using System.ComponentModel;
using System.Diagnostics;
using Quillmark.PermissionManager;

namespace Quillmark.Device;

/// <summary>Opens web pages and e-mail links in the system's default browser and mail app.</summary>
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
    /// Raised with the URL when a web page or e-mail link is opened. In headless mode, only this event is raised and no app opens.
    /// </summary>
    public static event Action<string>? Opening;

    /// <summary>
    /// Raised with the URL when the system fails to open a web page or e-mail link, possibly several frames after the call.
    /// </summary>
    public static event Action<string>? Failed;

    /// <summary>Opens a web page in the browser. Only accepts http and https URLs, since other schemes could launch a program.</summary>
    public static bool OpenPage(string url) => Open(url, "https", "http");

    /// <summary>Opens a new e-mail in the system's mail app.</summary>
    /// <param name="url">URL that begins with "mailto:".</param>
    public static bool OpenEmail(string url) => Open(url, "mailto");

    /// <summary>
    /// Returns a link in a form that people can type in: the full URL of a web page, or just the e-mail address of a mailto link.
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
