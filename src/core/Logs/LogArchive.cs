namespace Quillmark.Logs;

/// <summary>Compresses the log file for uploading.</summary>
static class LogArchive
{
    /// <summary>Returns the compressed content of the log file, or null if an error has occurred.</summary>
    /// <param name="destpath">Path of the temporary archive, which is deleted after it has been read.</param>
    public static byte[]? Create(string destpath) => TryCompressTo(destpath) ? ReadAndDelete(destpath) : null;

    static bool TryCompressTo(string destpath)
    {
        try
        {
            // Closing the file writes the buffered lines.
            FileSystemLog.Instance.DisposeFileStream();
            Archiver.Archiver.Compress(FileSystemLog.Path, destpath, replaceExisting: true);
            Log.Info($"FileSystemService::PrepareFile - Saved Compress File to location {destpath}");
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"FileSystemService::PrepareFile - An unhandled exception of type '{error.GetType().Name}' occured trying to "
                + $"compress log file. Message: '{error.Message}'.");
            Log.Error($"FileSystemService::PrepareFile - Stacktrace: {error.StackTrace}");
            return false;
        }
    }

    static byte[]? ReadAndDelete(string path)
    {
        try
        {
            byte[] content = File.ReadAllBytes(path);
            File.Delete(path);
            Log.Info("Loaded file successfully");
            return content;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Open file error: {error.Message}");
            return null;
        }
    }
}
