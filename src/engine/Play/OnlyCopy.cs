using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Toybox;

/// <summary>
/// Of all copies of the program that would play in the same folder, only the first one does: two would sing over each other. Each further
/// one tells it what it was started with, and ends.
/// </summary>
public sealed class OnlyCopy : IDisposable
{
    // Milliseconds: between two looks for a message, and until a copy that does not answer counts as stuck.
    const int Rest = 250, Patience = 20_000;

    readonly SafeFileHandle? held;
    long looked;

    OnlyCopy(SafeFileHandle? held) => this.held = held;

    /// <summary>Raised on the main thread with what another copy was started with: a link, or an empty text.</summary>
    public event Action<string>? Called;

    static string Message => Path.Combine(Files.Folder, ".call");

    /// <returns>Null if another copy plays already. It has been called by then.</returns>
    public static OnlyCopy? Claim(string link, int patience = Patience)
    {
        try
        {
            // The system lets go of the file when the program ends, however that happens.
            var held = File.OpenHandle(Path.Combine(Files.Folder, ".playing"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            File.Delete(Message);
            return new(held);
        }
        // Where nothing can be written, nobody can be called either.
        catch (UnauthorizedAccessException) { return new(null); }
        catch (IOException) { return Call(link, patience) ? null : new(null); }
    }

    /// <summary>Whether somebody has called since the last time.</summary>
    internal bool Listen()
    {
        if (Environment.TickCount64 - looked < Rest) return false;
        looked = Environment.TickCount64;
        if (!File.Exists(Message)) return false;
        string link;
        try
        {
            link = File.ReadAllText(Message);
            File.Delete(Message);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
        Called?.Invoke(link);
        return true;
    }

    public void Dispose() => held?.Dispose();

    static bool Call(string link, int patience)
    {
        try { Files.WriteAtomic(Message, Encoding.UTF8.GetBytes(link)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
        return SpinWait.SpinUntil(static () => !File.Exists(Message), patience);
    }
}
