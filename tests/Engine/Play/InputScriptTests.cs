namespace Toybox.Engine.Tests;

public sealed class InputScriptTests
{
    [Fact]
    public void Recorded_input_can_be_replayed()
    {
        var recordedPlay = PlaySession.Open<Yard>();
        var recorder = new InputRecorder();
        recordedPlay.Tap("Ball").Wait(.3f).Drag("Ball", new Vector3(-1, 1, 0)).PressKey(Key.Back);
        var script = recorder.Stop();
        var expectedPosition = recordedPlay.Find("Ball").Transform.Position;

        var replay = PlaySession.Open<Yard>().Replay(InputScript.Parse("# again\n" + script)).Wait(.1f);

        Assert.Equal(1, replay.Find<Ball>("Ball").clicks);
        Assert.True(Vector3.Distance(expectedPosition, replay.Find("Ball").Transform.Position) < .001f);
    }

    [Theory]
    [InlineData("0.5 press 1")]
    [InlineData("0.5 touch 1 0 0")]
    [InlineData("soon release 1")]
    [InlineData("0.5 key Any")]
    public void Error_in_a_script_names_the_line(string line) =>
        Assert.Contains("Line 2", Assert.Throws<FormatException>(() => InputScript.Parse($"0 release 1\n{line}")).Message);
}
