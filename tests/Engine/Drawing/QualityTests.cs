namespace Toybox.Engine.Tests;

public sealed class QualityTests : IDisposable
{
    public QualityTests() => World.Start();

    public void Dispose()
    {
        Quality.Limit = null;
        Quality.Index = 2;
    }

    [Fact]
    public void Index_selects_a_quality()
    {
        int changes = 0;
        Quality.Changed += () => changes++;

        var qualities = Enumerable.Range(0, 7).Select(SelectQuality).ToList();
        Assert.Equal([Quality.Low, Quality.Medium, .. Enumerable.Repeat(Quality.High, 5)], qualities);

        Quality.Index = 99;
        Assert.Equal(6, Quality.Index);
        Assert.Equal(7, changes);

        static Quality SelectQuality(int index)
        {
            Quality.Index = index;
            return Quality.Current;
        }
    }

    [Fact]
    public void Quality_does_not_exceed_the_limit()
    {
        Quality.Index = 6;
        Quality.Limit = Quality.Medium;
        Assert.Equal(Quality.Medium, Quality.Current);

        Quality.Index = 0;
        Assert.Equal(Quality.Low, Quality.Current);
    }
}
