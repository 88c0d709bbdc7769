using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CelebrationTests : RewardTestBase
{
    [Theory]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(5, true)]
    [InlineData(7, false)]
    public void Full_row_celebrates_and_is_then_emptied_if_it_loops(int amount, bool loops)
    {
        var stars = FillRow(amount, loops);
        Assert.Equal("appear, to row, dance", TakeEvents());

        // A further reward has no effect during the celebration.
        stars.RevealCollectableObject();
        play.WaitUntil(() => events.Contains("complete"), timeout: 15);
        Assert.Equal($"{string.Concat(Enumerable.Repeat("vanish, ", amount))}complete", TakeEvents());

        play.Wait(1);
        Assert.Equal(loops ? 0 : amount, CountCollected(stars));
        Assert.False(stars.IsCelebrating);
        Assert.All(stars.collectables.CollectedObjects[..amount], icon =>
        {
            Assert.Equal(Vector3.Zero, icon.LocalPosition);
            Assert.Equal(Vector3.One, icon.LocalScale);
        });
        Assert.Null(Scenes.FindObject("Center Point"));

        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    [Theory]
    [InlineData(2, 4.972f)]
    [InlineData(4, 4.083f)]
    public void Few_icons_dance_in_a_row(int amount, float expectedScale)
    {
        var icons = WaitForDance(amount);

        for (int i = 1; i < amount; i++) Assert.True(icons[i].Position.X > icons[i - 1].Position.X + 1);
        AssertDance(icons, expectedScale);
    }

    [Theory]
    [InlineData(5, 3.639f)]
    [InlineData(7, 2.75f)]
    public void Many_icons_dance_in_a_circle(int amount, float expectedScale)
    {
        var icons = WaitForDance(amount);

        var centre = icons.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Position) / amount;
        float radius = Vector3.Distance(icons[0].Position, centre);
        Assert.All(icons, icon =>
        {
            Assert.Equal(radius, Vector3.Distance(icon.Position, centre), .01f);
            Assert.True(Camera.Main!.IsInView(icon.Position, margin: 1));
        });
        AssertDance(icons, expectedScale);
    }

    // Collects all stars of a row, and waits until the celebration begins.
    CollectableObject FillRow(int amount, bool loops = true)
    {
        var stars = AddStars(amount, loops);
        Collect(stars, amount - 1);
        events.Clear();
        stars.RevealCollectableObject();
        play.Wait(4.3f);
        return stars;
    }

    // Fills a row, waits until all its icons have taken their positions for the dance, and returns them.
    Transform[] WaitForDance(int amount)
    {
        var stars = FillRow(amount);
        play.Wait(amount * .3f + 2);
        Assert.True(stars.IsCelebrating);
        return stars.collectables.CollectedObjects[..amount];
    }

    void AssertDance(Transform[] icons, float expectedScale)
    {
        Vector3[] oldPositions = [.. icons.Select(icon => icon.Position)];
        play.Wait(.5f);
        for (int i = 0; i < icons.Length; i++) Assert.NotEqual(oldPositions[i], icons[i].Position);
        Assert.All(icons, icon => Assert.Equal(expectedScale, icon.LocalScale.X, .01f));
    }
}
