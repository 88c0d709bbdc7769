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
    public void Assets_are_found_by_path_or_name_and_by_type()
    {
        Assert.Equal("VO/Polish/one.voice", Assets.Get<Voice>("VO/Polish/one")!.Word);
        Assert.Equal("VO/English/two.voice", Assets.Get<Voice>("two")!.Word);
        Assert.Equal("Menu.txt", Assets.Get<string>("menu.txt"));
        Assert.Null(Assets.Get<string>("two"));
        Assert.Null(Assets.Get<string>("Menu.more"));
    }

    [Fact]
    public void All_assets_of_a_folder_can_be_loaded()
    {
        Assert.Equal(["VO/English/one.voice", "VO/English/two.voice"], Assets.LoadAll<Voice>("VO/English").Select(voice => voice.Word));
        Assert.Empty(Assets.LoadAll<Voice>("VO/French"));
        Assert.Equal(3, Assets.LoadAll<Voice>("").Count);
    }

    [Fact]
    public void Assets_are_cached_until_they_are_released()
    {
        var voice = Assets.Get<Voice>("two");

        Assets.Register("Templates/Duck", () => new List<int>());
        Assert.Same(voice, Assets.Get<Voice>("two"));

        Assets.ReleaseUnused();
        Assert.Same(voice, Assets.Get<Voice>("two"));

        Assets.Release("two");
        Assert.NotSame(voice, Assets.Get<Voice>("two"));
    }

    [Fact]
    public void Asynchronous_load_has_an_asset_or_an_error()
    {
        Assets.Register("Templates/Duck", () => new List<int>());

        var load = Assets.LoadAsync<IReadOnlyList<int>>("Templates/Duck");

        Assert.Same(Assets.Get<List<int>>("duck"), load.Asset);
        Assert.IsType<FileNotFoundException>(Assets.LoadAsync<Voice>("nobody").Error);
    }

    [Fact]
    public void Template_is_recreated_after_its_world_has_ended()
    {
        Assets.Register("Templates/Goose", () => new SceneObject(name: "Goose", isActive: false));
        var goose = Assets.Get<SceneObject>("Goose");

        World.Start();

        Assert.False(goose.IsAlive());
        Assert.True(Assets.Get<SceneObject>("Goose").IsAlive());
    }
}
