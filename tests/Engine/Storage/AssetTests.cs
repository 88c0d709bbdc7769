namespace Toybox.Engine.Tests;

public sealed class AssetTests : IDisposable
{
    readonly string previousFolder = Files.PackagedFolder;
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("assets-");

    sealed record Voice(string Word);

    public AssetTests()
    {
        World.Start();
        string[] names = ["VO/English/two.voice", "VO/English/one.voice", "VO/Polish/one.voice", "VO/English/notes.txt", "Menu.txt"];
        foreach (string name in names)
        {
            string path = Path.Combine(folder.FullName, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, name);
        }
        Files.PackagedFolder = folder.FullName;
        Assets.AddReader(path => new Voice(File.ReadAllText(path)), ".voice");
    }

    public void Dispose()
    {
        Files.PackagedFolder = previousFolder;
        folder.Delete(recursive: true);
    }

    [Fact]
    public void Things_are_found_by_path_or_name_and_by_type()
    {
        Assert.Equal("VO/Polish/one.voice", Assets.Get<Voice>("VO/Polish/one")!.Word);
        Assert.Equal("VO/English/two.voice", Assets.Get<Voice>("two")!.Word);
        Assert.Equal("Menu.txt", Assets.Get<string>("menu.txt"));
        Assert.Null(Assets.Get<string>("two"));
        Assert.Null(Assets.Get<string>("Menu.more"));
        Assert.Equal(["VO/English/one.voice", "VO/English/two.voice"], Assets.LoadAll<Voice>("VO/English").Select(voice => voice.Word));
        Assert.Empty(Assets.LoadAll<Voice>("VO/French"));
        Assert.Equal(3, Assets.LoadAll<Voice>("").Count);
    }

    [Fact]
    public void Everything_is_loaded_once_until_it_is_released()
    {
        var first = Assets.Get<Voice>("two");
        Assets.Register("Templates/Duck", () => new List<int>());
        Assert.Same(first, Assets.Get<Voice>("two"));
        Assets.ReleaseUnused();
        Assert.Same(first, Assets.Get<Voice>("two"));
        Assets.Release("two");
        Assert.NotSame(first, Assets.Get<Voice>("two"));
        var load = Assets.LoadAsync<IReadOnlyList<int>>("Templates/Duck");
        Assert.Same(Assets.Get<List<int>>("duck"), load.Asset);
        Assert.IsType<FileNotFoundException>(Assets.LoadAsync<Voice>("nobody").Error);
    }

    [Fact]
    public void A_template_that_went_with_its_scene_is_made_anew()
    {
        Assets.Register("Templates/Goose", () => new SceneObject("Goose", isActive: false));
        var goose = Assets.Get<SceneObject>("Goose");
        World.Start();
        Assert.False(goose.IsAlive());
        Assert.True(Assets.Get<SceneObject>("Goose").IsAlive());
    }
}
