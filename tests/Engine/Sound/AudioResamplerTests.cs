namespace Toybox.Engine.Tests;

public sealed class AudioResamplerTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Empty_recording_is_silent(bool loops)
    {
        var output = new float[8];

        AudioResampler.Mix([], loops, output, position: 0, rate: 1, new(StereoGain.Full, StereoGain.Full, frames: 4));

        Assert.All(output, sample => Assert.Equal(0, sample));
    }
}
