using System.IO.Compression;
using Quillmark.Archiver;

namespace Toybox.Core.Tests;

public sealed class ArchiverTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("archives-");

    public void Dispose() => folder.Delete(recursive: true);

    string PathOf(string name) => Path.Combine(folder.FullName, name);

    [Fact]
    public void Folder_is_compressed_as_a_zip_archive_that_can_be_inside_it()
    {
        File.WriteAllText(Path.Combine(folder.CreateSubdirectory("toys").FullName, "duck.txt"), "Quack");
        // The destination of the archive is inside the compressed folder.
        Archiver.Compress(PathOf("toys"), PathOf("toys/toys.zip"), replaceExisting: false);
        Archiver.Decompress(PathOf("toys/toys.zip"), PathOf("again"));
        Assert.Equal("Quack", File.ReadAllText(PathOf("again/duck.txt")));

        // The new archive does not contain the old one.
        Archiver.Compress(PathOf("toys"), PathOf("toys/toys.zip"), replaceExisting: true);
        using var archive = ZipFile.OpenRead(PathOf("toys/toys.zip"));
        Assert.Equal("duck.txt", Assert.Single(archive.Entries).FullName);
    }

    [Fact]
    public void Existing_archive_is_replaced_only_on_request_and_without_errors()
    {
        File.WriteAllText(PathOf("duck.txt"), "Quack");
        File.WriteAllText(PathOf("taken.zip"), "mine");
        Assert.ThrowsAny<IOException>(() => Archiver.Compress(PathOf("duck.txt"), PathOf("taken.zip"), replaceExisting: false));
        Assert.ThrowsAny<IOException>(() => Archiver.Compress(PathOf("lost.txt"), PathOf("taken.zip"), replaceExisting: true));
        Assert.Equal("mine", File.ReadAllText(PathOf("taken.zip")));

        Archiver.Compress(PathOf("duck.txt"), PathOf("taken.zip"), replaceExisting: true);
        // A single file is compressed as a gzip stream.
        using var packed = new StreamReader(new GZipStream(File.OpenRead(PathOf("taken.zip")), CompressionMode.Decompress));
        Assert.Equal("Quack", packed.ReadToEnd());
    }

    [Theory]
    [InlineData("../escaped.txt")]
    [InlineData("/tmp/escaped.txt")]
    [InlineData("a/../../target-2/escaped.txt")]
    public void Archive_with_a_path_outside_the_folder_is_not_unpacked(string name)
    {
        using (var archive = ZipFile.Open(PathOf("bad.zip"), ZipArchiveMode.Create))
        {
            archive.CreateEntry("harmless.txt");
            archive.CreateEntry(name);
        }
        Assert.Throws<InvalidDataException>(() => Archiver.Decompress(PathOf("bad.zip"), PathOf("target")));
        Assert.Equal(["bad.zip"], folder.EnumerateFileSystemInfos().Select(file => file.Name));
    }

    [Fact]
    public void Invalid_paths_are_rejected()
    {
        File.WriteAllText(PathOf("a.txt"), "");
        AssertRejected("Source path is null or empty.", () => Archiver.Compress("", PathOf("a.zip"), replaceExisting: true));
        AssertRejected("Destination path is null or empty.", () => Archiver.Compress(PathOf("a.txt"), "", replaceExisting: true));
        AssertRejected("Destination path is not valid. You need to specify the name of a zip file, instead.",
            () => Archiver.Compress(PathOf("a.txt"), PathOf("a.ZIP"), replaceExisting: true));
        AssertRejected("Source is a directory. You need to specify the name of a zip file, instead.",
            () => Archiver.Decompress(folder.FullName, PathOf("b")));
        AssertRejected("Destination is not a directory. You need to specify the name of a directory, instead.",
            () => Archiver.Decompress(PathOf("a.zip"), PathOf("a.txt")));
        Assert.Throws<FileNotFoundException>(() => Archiver.Decompress(PathOf("a.zip"), PathOf("b")));

        static void AssertRejected(string message, Action action) =>
            Assert.Equal(message, Assert.Throws<ArgumentException>(action).Message);
    }
}
