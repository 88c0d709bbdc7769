using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CelebrationTests : RewardTestBase
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Looping_row_is_empty_after_its_celebration(int amount)
    {
        var stars = FillRow(amount, loops: true);

        AssertCelebrates(stars, amount);

        Assert.Equal(0, CountCollected(stars));
        AssertContinues(stars);
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void Row_that_does_not_loop_stays_full_after_its_celebration(int amount)
    {
        var stars = FillRow(amount, loops: false);

        AssertCelebrates(stars, amount);

        Assert.Equal(amount, CountCollected(stars));
        AssertContinues(stars);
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

    // Waits until the end of the celebration, and asserts that the icons are back at their places.
    void AssertCelebrates(CollectableObject stars, int amount)
    {
        Assert.Equal("appear, to row, dance", TakeEvents());

        // A further reward has no effect during the celebration.
        stars.RevealCollectableObject();
        play.WaitUntil(() => events.Contains("complete"), timeout: 15);
        Assert.Equal([.. Enumerable.Repeat("vanish", amount), "complete"], TakeEvents().Split(", "));

        play.Wait(1);
        Assert.False(stars.IsCelebrating);
        Assert.All(stars.collectables.CollectedObjects[..amount], static icon =>
        {
            Assert.Equal(Vector3.Zero, icon.LocalPosition);
            Assert.Equal(Vector3.One, icon.LocalScale);
        });
        Assert.Null(Scenes.FindObject("Center Point"));
    }

    void AssertContinues(CollectableObject stars)
    {
        Collect(stars, 1);
        Assert.Equal("appear, to row, collected", TakeEvents());
    }
}
