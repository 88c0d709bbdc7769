namespace Toybox.Framework.Tests;

public sealed class CelebrationTests : RewardTestBase
{
    [Theory]
    [InlineData(2, true, 4.972f)]
    [InlineData(4, false, 4.083f)]
    [InlineData(5, true, 3.639f)]
    [InlineData(7, false, 2.75f)]
    public void Full_row_celebrates_and_is_then_emptied_if_it_loops(int amount, bool loops, float expectedScale)
    {
        var stars = AddStars(amount, loops);
        Collect(stars, amount - 1);
        events.Clear();

        stars.RevealCollectableObject();
        play.Wait(4.3f);
        Assert.Equal("appear, to row, dance", TakeEvents());

        stars.RevealCollectableObject();
        var icons = stars.collectables.CollectedObjects[..amount];
        play.Wait(amount * .3f + 2);
        Assert.True(stars.IsCelebrating);
        if (amount < 5) AssertIconsFormRow(icons);
        else AssertIconsFormCircle(icons);

        Vector3[] oldPositions = [.. icons.Select(icon => icon.Position)];
        play.Wait(.5f);
        for (int i = 0; i < amount; i++) Assert.NotEqual(oldPositions[i], icons[i].Position);
        Assert.All(icons, icon => Assert.Equal(expectedScale, icon.LocalScale.X, .01f));

        play.WaitUntil(() => events.Contains("complete"), timeout: 12);
        Assert.Equal($"{string.Concat(Enumerable.Repeat("vanish, ", amount))}complete", TakeEvents());

        play.Wait(1);
        Assert.Equal(loops ? 0 : amount, CountCollected(stars));
        Assert.False(stars.IsCelebrating);
        Assert.All(icons, icon =>
        {
            Assert.Equal(Vector3.Zero, icon.LocalPosition);
            Assert.Equal(Vector3.One, icon.LocalScale);
        });
        Assert.Null(Scenes.FindObject("Center Point"));

        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    static void AssertIconsFormRow(Transform[] icons)
    {
        for (int i = 1; i < icons.Length; i++) Assert.True(icons[i].Position.X > icons[i - 1].Position.X + 1);
    }

    static void AssertIconsFormCircle(Transform[] icons)
    {
        var centre = icons.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Position) / icons.Length;
        float radius = Vector3.Distance(icons[0].Position, centre);
        Assert.All(icons, icon =>
        {
            Assert.Equal(radius, Vector3.Distance(icon.Position, centre), .01f);
            Assert.True(Camera.Main!.IsInView(icon.Position, margin: 1));
        });
    }
}
