using System.IO.Compression;
using Quillmark.Archiver;

namespace Toybox.Core.Tests;

public sealed class ArchiverTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("archives-");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void Folder_is_compressed_as_a_zip_archive()
    {
        AddToysFolder();

        Archiver.Compress(PathOf("toys"), PathOf("toys.zip"), replaceExisting: false);
        Archiver.Decompress(PathOf("toys.zip"), PathOf("again"));

        Assert.Equal("Quack", File.ReadAllText(PathOf("again/duck.txt")));
    }

    [Fact]
    public void Archive_inside_the_compressed_folder_does_not_contain_itself()
    {
        AddToysFolder();

        Archiver.Compress(PathOf("toys"), PathOf("toys/toys.zip"), replaceExisting: false);
        Archiver.Compress(PathOf("toys"), PathOf("toys/toys.zip"), replaceExisting: true);

        using var archive = ZipFile.OpenRead(PathOf("toys/toys.zip"));
        Assert.Equal("duck.txt", Assert.Single(archive.Entries).FullName);
    }

    [Fact]
    public void Existing_archive_is_kept_unless_it_can_and_may_be_replaced()
    {
        File.WriteAllText(PathOf("duck.txt"), "Quack");
        File.WriteAllText(PathOf("taken.zip"), "mine");

        Assert.ThrowsAny<IOException>(() => Archiver.Compress(PathOf("duck.txt"), PathOf("taken.zip"), replaceExisting: false));
        Assert.ThrowsAny<IOException>(() => Archiver.Compress(PathOf("lost.txt"), PathOf("taken.zip"), replaceExisting: true));

        Assert.Equal("mine", File.ReadAllText(PathOf("taken.zip")));
    }

    [Fact]
    public void Single_file_is_compressed_as_a_gzip_stream()
    {
        File.WriteAllText(PathOf("duck.txt"), "Quack");
        File.WriteAllText(PathOf("taken.zip"), "mine");

        Archiver.Compress(PathOf("duck.txt"), PathOf("taken.zip"), replaceExisting: true);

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

    string PathOf(string name) => Path.Combine(folder.FullName, name);

    void AddToysFolder() => File.WriteAllText(Path.Combine(folder.CreateSubdirectory("toys").FullName, "duck.txt"), "Quack");
}
