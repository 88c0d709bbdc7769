using System.IO.Compression;
using Quillmark.Utils;

namespace Quillmark.Archiver;

/// <summary>Compresses files and folders, and extracts zip archives.</summary>
public static class Archiver
{
    public static readonly string Extension = ".zip";

    public static void Compress(DirectoryInfo? directory, FileInfo? destination, bool replaceExisting) =>
        Compress(FullPathOf(directory, "Source directory"), FullPathOf(destination, "Destination file"), replaceExisting);

    public static void Compress(FileInfo? source, FileInfo? destination, bool replaceExisting) =>
        Compress(FullPathOf(source, "Source file"), FullPathOf(destination, "Destination file"), replaceExisting);

    /// <summary>
    /// Compresses a folder to a zip archive, or a single file to a gzip stream. The destination must end with ".zip" in both cases.
    /// </summary>
    public static void Compress(string source, string destination, bool replaceExisting)
    {
        ValidateCompression(source, destination);
        if (Directory.Exists(source)) CompressFolder(source, destination, replaceExisting);
        else if (!IsExcluded(source)) CompressFile(source, destination, replaceExisting);
    }

    public static void Decompress(FileInfo? source, DirectoryInfo? destination) =>
        Decompress(FullPathOf(source, "Source file"), FullPathOf(destination, "Destination directory"));

    /// <summary>Extracts a zip archive to a folder.</summary>
    /// <exception cref="InvalidDataException">An entry would be extracted outside the folder. Nothing is extracted.</exception>
    public static void Decompress(string source, string destination)
    {
        ValidateExtraction(source, destination);
        using var archive = ZipFile.OpenRead(source);
        ValidateEntries(archive, destination);
        Directory.CreateDirectory(destination);
        archive.ExtractToDirectory(destination);
    }

    static void ValidateExtraction(string source, string destination)
    {
        if (string.IsNullOrEmpty(source)) throw new ArgumentException("Source file path is null or empty.");
        if (string.IsNullOrEmpty(destination)) throw new ArgumentException("Destination path is null or empty.");
        if (Directory.Exists(source))
            throw new ArgumentException("Source is a directory. You need to specify the name of a zip file, instead.");
        if (File.Exists(destination))
            throw new ArgumentException("Destination is not a directory. You need to specify the name of a directory, instead.");
        if (!File.Exists(source)) throw new FileNotFoundException("Source file does not exist.");
    }

    static void ValidateEntries(ZipArchive archive, string destination)
    {
        foreach (var entry in archive.Entries)
            if (Paths.ResolveWithin(destination, entry.FullName) is null)
                throw new InvalidDataException($"{entry.FullName} leads out of {destination}.");
    }

    static void ValidateCompression(string source, string destination)
    {
        if (string.IsNullOrEmpty(source)) throw new ArgumentException("Source path is null or empty.");
        if (string.IsNullOrEmpty(destination)) throw new ArgumentException("Destination path is null or empty.");
        if (Path.GetExtension(destination) != Extension)
            throw new ArgumentException("Destination path is not valid. You need to specify the name of a zip file, instead.");
    }

    /// <summary>Returns whether a single file is skipped instead of compressed: a hidden file or a zip archive.</summary>
    static bool IsExcluded(string path) => File.GetAttributes(path) == FileAttributes.Hidden || Path.GetExtension(path) == Extension;

    static void CompressFolder(string folder, string destination, bool replaceExisting) =>
        WriteThroughTemporaryFile(destination, replaceExisting, temporaryPath =>
        {
            using (var archive = File.OpenWrite(temporaryPath)) ZipFile.CreateFromDirectory(folder, archive);
            if (File.Exists(destination)) RemoveEntry(temporaryPath, Path.GetRelativePath(folder, destination));
        });

    static void CompressFile(string file, string destination, bool replaceExisting) =>
        WriteThroughTemporaryFile(destination, replaceExisting, temporaryPath =>
        {
            using var input = File.OpenRead(file);
            using var output = new GZipStream(File.OpenWrite(temporaryPath), CompressionMode.Compress);
            input.CopyTo(output);
        });

    /// <summary>
    /// Writes a temporary file and moves it to its destination, so that an error neither leaves a partial file nor damages an existing one.
    /// </summary>
    /// <param name="write">Writes the file at the given temporary path.</param>
    static void WriteThroughTemporaryFile(string destination, bool replaceExisting, Action<string> write)
    {
        string temporaryPath = Path.GetTempFileName();
        try
        {
            write(temporaryPath);
            File.Move(temporaryPath, destination, overwrite: replaceExisting);
        }
        finally { File.Delete(temporaryPath); }
    }

    // Removes the previous archive from the new one, if it lies inside the compressed folder.
    static void RemoveEntry(string archivePath, string relativePath)
    {
        using var archive = ZipFile.Open(archivePath, ZipArchiveMode.Update);
        archive.GetEntry(relativePath.Replace('\\', '/'))?.Delete();
    }

    static string FullPathOf(FileSystemInfo? info, string description) =>
        info?.FullName ?? throw new ArgumentException($"{description} is null.");
}
