using System.IO.Compression;
using Quillmark.Archiver;

namespace Toybox.Core.Tests;

public sealed class ArchiverTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("archives-");

    public void Dispose() => folder.Delete(recursive: true);

    string In(string name) => Path.Combine(folder.FullName, name);

    [Fact]
    public void A_folder_becomes_an_archive_and_a_file_a_compressed_stream()
    {
        File.WriteAllText(Path.Combine(folder.CreateSubdirectory("toys").FullName, "duck.txt"), "Quack");
        // Into the very folder that is packed.
        Archiver.Compress(In("toys"), In("toys/toys.zip"), replaceExisting: false);
        Archiver.Decompress(In("toys/toys.zip"), In("again"));
        Assert.Equal("Quack", File.ReadAllText(In("again/duck.txt")));

        File.WriteAllText(In("taken.zip"), "mine");
        Assert.ThrowsAny<IOException>(() => Archiver.Compress(In("toys/duck.txt"), In("taken.zip"), replaceExisting: false));
        Assert.Equal("mine", File.ReadAllText(In("taken.zip")));
        Archiver.Compress(In("toys/duck.txt"), In("taken.zip"), replaceExisting: true);
        using var packed = new StreamReader(new GZipStream(File.OpenRead(In("taken.zip")), CompressionMode.Decompress));
        Assert.Equal("Quack", packed.ReadToEnd());
    }

    [Theory]
    [InlineData("../escaped.txt")]
    [InlineData("/tmp/escaped.txt")]
    [InlineData("a/../../target-2/escaped.txt")]
    public void Nothing_is_unpacked_from_an_archive_that_leads_elsewhere(string name)
    {
        using (var archive = ZipFile.Open(In("bad.zip"), ZipArchiveMode.Create))
        {
            archive.CreateEntry("harmless.txt");
            archive.CreateEntry(name);
        }
        Assert.Throws<InvalidDataException>(() => Archiver.Decompress(In("bad.zip"), In("target")));
        Assert.Equal(["bad.zip"], folder.EnumerateFileSystemInfos().Select(file => file.Name));
    }

    [Fact]
    public void Paths_that_make_no_sense_are_refused()
    {
        File.WriteAllText(In("a.txt"), "");
        Refuses("Source path is null or empty.", () => Archiver.Compress("", In("a.zip"), true));
        Refuses("Destination path is null or empty.", () => Archiver.Compress(In("a.txt"), "", true));
        Refuses("Destination path is not valid. You need to specify the name of a zip file, instead.",
            () => Archiver.Compress(In("a.txt"), In("a.ZIP"), true));
        Refuses("Source is a directory. You need to specify the name of a zip file, instead.",
            () => Archiver.Decompress(folder.FullName, In("b")));
        Refuses("Destination is not a directory. You need to specify the name of a directory, instead.",
            () => Archiver.Decompress(In("a.zip"), In("a.txt")));
        Assert.Throws<FileNotFoundException>(() => Archiver.Decompress(In("a.zip"), In("b")));

        static void Refuses(string message, Action action) => Assert.Equal(message, Assert.Throws<ArgumentException>(action).Message);
    }
}
