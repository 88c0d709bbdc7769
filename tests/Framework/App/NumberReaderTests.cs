using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class NumberReaderTests : AppSoundTestBase
{
    readonly LogRecorder log = new();

    [Fact]
    public void Numbers_are_read_aloud_if_there_are_recordings()
    {
        var reader = new NumberReader(AddSource("Numbers"));
        foreach (int number in new[] { 1, 2, 10 }) Assert.Equal(number * StubSoundLibrary.SecondsPerNumber, reader.Read(number), .01);
        Assert.Empty(log.Warnings);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(11)]
    public void Number_out_of_range_is_not_read_aloud(int number)
    {
        var reader = new NumberReader(AddSource("Numbers"));
        Assert.Equal(0, reader.Read(number));
        Assert.Equal([$"[NumberReader::ReadNumber] Number to read is out of 1-10 range ({number})"], log.Warnings);
    }
}
