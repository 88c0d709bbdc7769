namespace Toybox.Engine.Tests;

public sealed class SoundsPerMinuteTests
{
    readonly SoundStatistics statistics;

    public SoundsPerMinuteTests()
    {
        TestSoundLibrary.Install();
        statistics = new();
    }

    [Fact]
    public void At_most_six_voices_are_played_per_minute()
    {
        PlayForOneMinute();

        Assert.InRange(statistics.Voices, 4, 6);
    }

    [Fact]
    public void Repeated_effect_becomes_quieter_but_is_always_played()
    {
        var lastKnock = PlayForOneMinute();

        Assert.Equal(60, statistics.Heard.First().Count);
        Assert.InRange(lastKnock.CurrentGain, .1f, .5f);
    }

    /// <summary>Plays a new voice and the same knock once a second for one minute. Returns the last knock.</summary>
    PlayingSound PlayForOneMinute()
    {
        PlayingSound? lastKnock = null;
        for (int second = 0; second < 60; second++)
        {
            Sound.Play($"vo{second}_0.5");
            lastKnock = Sound.Play("knock_0.5");
            for (int frame = 0; frame < 60; frame++)
            {
                World.Step();
                statistics.Update();
            }
        }
        return lastKnock!;
    }
}
