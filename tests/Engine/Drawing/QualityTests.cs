namespace Toybox.Engine.Tests;

public sealed class QualityTests : IDisposable
{
    public QualityTests() => World.Start();

    public void Dispose()
    {
        SelectedQuality.Limit = null;
        SelectedQuality.Index = 2;
    }

    [Fact]
    public void Index_selects_a_quality()
    {
        int changes = 0;
        SelectedQuality.Changed += () => changes++;

        var qualities = Enumerable.Range(0, 7).Select(SelectQuality).ToList();
        Assert.Equal([Quality.Low, Quality.Medium, .. Enumerable.Repeat(Quality.High, 5)], qualities);

        SelectedQuality.Index = 99;
        Assert.Equal(6, SelectedQuality.Index);
        Assert.Equal(7, changes);

        static Quality SelectQuality(int index)
        {
            SelectedQuality.Index = index;
            return SelectedQuality.Level;
        }
    }

    [Fact]
    public void Quality_does_not_exceed_the_limit()
    {
        SelectedQuality.Index = 6;
        SelectedQuality.Limit = Quality.Medium;
        Assert.Equal(Quality.Medium, SelectedQuality.Level);

        SelectedQuality.Index = 0;
        Assert.Equal(Quality.Low, SelectedQuality.Level);
    }
}
