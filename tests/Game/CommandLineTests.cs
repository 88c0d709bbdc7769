namespace Toybox.Game.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void Reads_options()
    {
        var options = CommandLine.Parse(
            ["--scene", "Examples/Farmyard", "--shot", "a.png", "--after", "2.5", "--size", "800x480", "--quality", "low"]);
        Assert.Equal("Examples/Farmyard", options.Scene);
        Assert.Equal("a.png", options.ScreenshotPath);
        Assert.Equal(2.5f, options.DelaySeconds);
        Assert.Equal((800, 480), options.Size);
        Assert.Same(Quality.Low, options.Quality);
        Assert.Null(CommandLine.Parse([]).Size);
    }

    [Fact]
    public void Reads_the_names_of_sounds() =>
        Assert.Equal(["sfx_pop", "sfx_snap"], CommandLine.Parse(["--sounds", "out", "sfx_pop", "sfx_snap"]).SoundNames);

    [Fact]
    public void Simulated_play_begins_with_the_first_start_up_scene()
    {
        var options = CommandLine.Parse(["--child", "60"]);
        Assert.Equal("SCN_00_Preload", options.Scene);
        Assert.Equal(60, options.SimulatedPlaySeconds);
    }

    [Fact]
    public void Benchmark_needs_no_scene()
    {
        var options = CommandLine.Parse(["--bench"]);
        Assert.True(options.RunsBenchmark);
        Assert.Null(options.Scene);
    }

    [Theory]
    [InlineData("There is no option \"--fly\"; --help lists them.", "--fly")]
    [InlineData("--scene needs the name of a scene.", "--scene")]
    [InlineData("\"a.txt\" does not end in .png or .jpg.", "--scene", "A", "--shot", "a.txt")]
    [InlineData("\"long\" is no number of seconds.", "--scene", "A", "--child", "long")]
    [InlineData("\"0x5\" is no size like 1280x720.", "--size", "0x5")]
    [InlineData("\"best\" is not low, middle or high.", "--quality", "best")]
    public void Reports_invalid_options(string expectedMessage, params string[] arguments) =>
        Assert.Equal(expectedMessage, Assert.Throws<FormatException>(() => CommandLine.Parse(arguments)).Message);

    [Fact]
    public void Reads_a_link()
    {
        var options = CommandLine.Parse(["toybox://showproduct/1"]);
        Assert.Equal("SCN_00_Preload", options.Scene);
        Assert.Equal("toybox://showproduct/1", options.Link);
    }
}
