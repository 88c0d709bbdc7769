using Microsoft.Win32.SafeHandles;

namespace Toybox;

/// <summary>
/// A lock between threads and processes: keeps all others from writing to the app's folder, until it is disposed. Whoever has the turn may
/// take it again; that of a copy which is killed ends with it.
/// </summary>
sealed class FolderLock : IDisposable
{
    // Milliseconds.
    const int Patience = 2000;

    static readonly Lock gate = new();

    readonly SafeFileHandle? held;

    /// <exception cref="IOException">Another copy does not let go.</exception>
    public FolderLock()
    {
        string path = Path.Combine(Files.Folder, ".lock");
        bool isHeld = gate.IsHeldByCurrentThread;
        gate.Enter();
        try { held = isHeld ? null : Hold(path); }
        catch
        {
            gate.Exit();
            throw;
        }
    }

    public void Dispose()
    {
        held?.Dispose();
        gate.Exit();
    }

    // None where nothing can be written: there nobody is in the way either.
    static SafeFileHandle? Hold(string path)
    {
        for (long end = Environment.TickCount64 + Patience; ; Thread.Sleep(1))
        {
            try { return File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None); }
            catch (Exception error) when (error is UnauthorizedAccessException || error is IOException
                && !File.Exists(path)) { return null; }
            catch (IOException) when (Environment.TickCount64 < end) { }
        }
    }
}
