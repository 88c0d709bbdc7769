using Toybox.Game;

namespace Toybox.Game.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void Words_become_a_wish()
    {
        var options = CommandLine.Read(
            ["--scene", "Examples/Farmyard", "--shot", "a.png", "--after", "2.5", "--size", "800x480", "--quality", "low"]);
        Assert.Equal(("Examples/Farmyard", "a.png", 2.5f, (800, 480)),
            (options.Scene, options.ScreenshotPath, options.DelaySeconds, options.Size));
        Assert.Same(Quality.Low, options.Quality);
        Assert.Equal(["sfx_pop", "sfx_snap"], CommandLine.Read(["--sounds", "out", "sfx_pop", "sfx_snap"]).SoundNames);
        Assert.Equal((true, false), (options.HasSize, CommandLine.Read([]).HasSize));
        // Nothing said means the app itself.
        Assert.Equal(("SCN_00_Preload", 60), (CommandLine.Read(["--child", "60"]).Scene, CommandLine.Read(["--child", "60"]).Child));
        Assert.Equal((true, null), (CommandLine.Read(["--bench"]).RunsBenchmark, CommandLine.Read(["--bench"]).Scene));
    }

    [Theory]
    [InlineData("--fly", "There is no option \"--fly\"; --help lists them.")]
    [InlineData("--scene", "--scene needs the name of a scene.")]
    [InlineData("--scene A --shot a.txt", "\"a.txt\" does not end in .png or .jpg.")]
    [InlineData("--scene A --child long", "\"long\" is no number of seconds.")]
    [InlineData("--size 0x5", "\"0x5\" is no size like 1280x720.")]
    [InlineData("--quality best", "\"best\" is not low, middle or high.")]
    public void What_is_not_understood_gets_one_clear_line(string words, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => CommandLine.Read(words.Split(' '))).Message);

    [Fact]
    public void A_link_opens_the_app()
    {
        var options = CommandLine.Read(["toybox://showproduct/1"]);
        Assert.Equal(("SCN_00_Preload", "toybox://showproduct/1"), (options.Scene, options.Link));
    }
}
