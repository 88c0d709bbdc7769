using Microsoft.Win32.SafeHandles;

namespace Toybox;

/// <summary>
/// Re-entrant lock on the app's data folder, against access by other threads and other instances of the program. Released when disposed, or
/// by the system if the program is killed.
/// </summary>
sealed class FolderLock : IDisposable
{
    const int TimeoutMilliseconds = 2000;

    static readonly Lock gate = new();

    readonly SafeFileHandle? fileHandle;

    /// <summary>Acquires the lock, waiting for other threads and instances to release it.</summary>
    /// <exception cref="IOException">Another instance has not released the lock within the timeout.</exception>
    public FolderLock()
    {
        string path = Path.Combine(Files.DataFolder, ".lock");
        bool isNested = gate.IsHeldByCurrentThread;
        gate.Enter();
        try { fileHandle = isNested ? null : OpenLockFile(path); }
        catch
        {
            gate.Exit();
            throw;
        }
    }

    public void Dispose()
    {
        fileHandle?.Dispose();
        gate.Exit();
    }

    // Returns null if the folder is read-only. In that case, no other instance can write to it either.
    static SafeFileHandle? OpenLockFile(string path)
    {
        long deadline = Environment.TickCount64 + TimeoutMilliseconds;
        while (true)
        {
            try { return File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None); }
            catch (Exception error) when (IsFolderReadOnly(error, path)) { return null; }
            catch (IOException) when (Environment.TickCount64 < deadline) { Thread.Sleep(1); }
        }
    }

    static bool IsFolderReadOnly(Exception error, string path) =>
        error is UnauthorizedAccessException || error is IOException && !File.Exists(path);
}
