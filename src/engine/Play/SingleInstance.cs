using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Toybox;

/// <summary>
/// Ensures that only one instance of the program runs per data folder. A second instance passes its launch link to the first one through a
/// file, and should then exit.
/// </summary>
public sealed class SingleInstance : IDisposable
{
    const int PollIntervalMilliseconds = 250;
    const int DefaultTimeoutMilliseconds = 20_000;

    // Lock on a file. Null if another instance holds the lock but does not respond, or if the folder is read-only.
    readonly SafeFileHandle? lockFile;
    long lastPoll;

    SingleInstance(SafeFileHandle? lockFile) => this.lockFile = lockFile;

    /// <summary>
    /// Raised on the main thread when the program is launched again, with the link that it was launched with, or an empty string.
    /// </summary>
    public event Action<string>? LaunchedAgain;

    // File that is locked by the running instance.
    static string LockPath => Path.Combine(Files.DataFolder, ".playing");

    // File with the link of the new instance. The running instance deletes the file to confirm that it has read it.
    static string MessagePath => Path.Combine(Files.DataFolder, ".call");

    /// <summary>
    /// Tries to become the only running instance. Returns null if another instance is already running and has received the link. If that
    /// instance does not respond in time, this one continues.
    /// </summary>
    /// <param name="link">Link that the program was launched with, or an empty string.</param>
    /// <param name="timeoutMilliseconds">Maximum time to wait for the running instance, in milliseconds.</param>
    public static SingleInstance? TryAcquire(string link, int timeoutMilliseconds = DefaultTimeoutMilliseconds)
    {
        try
        {
            // The system releases the lock when the process ends, even if it is killed.
            var instance = new SingleInstance(File.OpenHandle(LockPath, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
            // Deletes an old message, which is not meant for this instance.
            TakeMessage();
            return instance;
        }
        catch (UnauthorizedAccessException) { return WithoutLock(); }
        catch (IOException)
        {
            bool isLinkReceived = NotifyRunning(link, timeoutMilliseconds);
            return isLinkReceived ? null : WithoutLock();
        }
    }

    /// <summary>
    /// Checks whether the program was launched again since the last call. If so, raises <see cref="LaunchedAgain"/> and returns true.
    /// </summary>
    internal bool PollLaunches()
    {
        if (Environment.TickCount64 - lastPoll < PollIntervalMilliseconds) return false;
        lastPoll = Environment.TickCount64;
        if (TakeMessage() is not { } link) return false;
        LaunchedAgain?.Invoke(link);
        return true;
    }

    public void Dispose() => lockFile?.Dispose();

    static SingleInstance WithoutLock() => new(null);

    // Reads and deletes the message. Returns null if there is none, or if another process is still using the file.
    static string? TakeMessage()
    {
        if (!File.Exists(MessagePath)) return null;
        try
        {
            string link = File.ReadAllText(MessagePath);
            File.Delete(MessagePath);
            return link;
        }
        catch (Exception error) when (IsAccessError(error)) { return null; }
    }

    static bool IsAccessError(Exception error) => error is IOException or UnauthorizedAccessException;

    // Returns whether the running instance has read the link within the timeout.
    static bool NotifyRunning(string link, int timeoutMilliseconds)
    {
        try
        {
            Files.WriteAtomic(MessagePath, Encoding.UTF8.GetBytes(link));
            if (SpinWait.SpinUntil(static () => !File.Exists(MessagePath), timeoutMilliseconds)) return true;
            // Without the deletion, this instance would read its own message.
            File.Delete(MessagePath);
        }
        catch (Exception error) when (IsAccessError(error)) { }
        return false;
    }
}
