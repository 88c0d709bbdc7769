using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CelebrationTests : RewardTestBase
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Looping_row_is_empty_after_its_celebration(int amount)
    {
        var stars = StartCelebration(amount, loops: true);

        WaitForCelebrationEnd();

        AssertHasCelebrated(stars);
        Assert.Equal(0, CountCollected(stars));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void Row_that_does_not_loop_stays_full_after_its_celebration(int amount)
    {
        var stars = StartCelebration(amount, loops: false);

        WaitForCelebrationEnd();

        AssertHasCelebrated(stars);
        Assert.Equal(amount, CountCollected(stars));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Further_star_has_no_effect_during_the_celebration_of_a_looping_row(int amount)
    {
        var stars = StartCelebration(amount, loops: true);

        stars.RevealCollectableObject();
        WaitForCelebrationEnd();

        AssertHasCelebrated(stars);
        Assert.Equal(0, CountCollected(stars));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void Further_star_has_no_effect_during_the_celebration_of_a_row_that_does_not_loop(int amount)
    {
        var stars = StartCelebration(amount, loops: false);

        stars.RevealCollectableObject();
        WaitForCelebrationEnd();

        AssertHasCelebrated(stars);
        Assert.Equal(amount, CountCollected(stars));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Next_star_of_a_looping_row_can_be_collected_after_the_celebration(int amount) =>
        AssertCollectsNextStar(StartCelebration(amount, loops: true));

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void Next_star_of_a_full_row_can_be_collected_after_the_celebration(int amount) =>
        AssertCollectsNextStar(StartCelebration(amount, loops: false));

    [Theory]
    [InlineData(2, 4.972f)]
    [InlineData(4, 4.083f)]
    public void Few_icons_dance_in_a_row(int amount, float expectedScale)
    {
        var icons = WaitForDance(StartCelebration(amount));

        for (int i = 1; i < amount; i++) Assert.True(icons[i].Position.X > icons[i - 1].Position.X + 1);
        AssertDance(icons, expectedScale);
    }

    [Theory]
    [InlineData(5, 3.639f)]
    [InlineData(7, 2.75f)]
    public void Many_icons_dance_in_a_circle(int amount, float expectedScale)
    {
        var icons = WaitForDance(StartCelebration(amount));

        var centre = icons.Aggregate(Vector3.Zero, (sum, icon) => sum + icon.Position) / amount;
        float radius = Vector3.Distance(icons[0].Position, centre);
        Assert.All(icons, icon =>
        {
            Assert.Equal(radius, Vector3.Distance(icon.Position, centre), .01f);
            Assert.True(Camera.Main!.IsInView(icon.Position, margin: 1));
        });
        AssertDance(icons, expectedScale);
    }

    // Collects all stars of a row, and waits until the celebration begins. Records the events from the last star on.
    CollectableObject StartCelebration(int amount, bool loops = true)
    {
        var stars = AddStars(amount, loops);
        Collect(stars, amount - 1);
        events.Clear();
        stars.RevealCollectableObject();
        play.Wait(LandedSeconds);
        Assert.Equal(["appear", "to row", "dance"], events);
        return stars;
    }

    void WaitForCelebrationEnd() => play.WaitUntil(() => events.Contains("complete"), timeout: 15).Wait(1);

    // Waits until all icons have taken their positions for the dance, one after the other, and returns them.
    Transform[] WaitForDance(CollectableObject stars)
    {
        play.Wait(stars.collectableAmount * .3f + 2);
        Assert.True(stars.IsCelebrating);
        return GetIcons(stars);
    }

    void AssertDance(Transform[] icons, float expectedScale)
    {
        Vector3[] oldPositions = [.. icons.Select(icon => icon.Position)];
        play.Wait(.5f);
        for (int i = 0; i < icons.Length; i++) Assert.NotEqual(oldPositions[i], icons[i].Position);
        Assert.All(icons, icon => Assert.Equal(expectedScale, icon.LocalScale.X, .01f));
    }

    // Asserts the complete sequence of events since the last star, and that the icons are back in their slots.
    void AssertHasCelebrated(CollectableObject stars)
    {
        Transform[] icons = GetIcons(stars);
        Assert.Equal(["appear", "to row", "dance", .. Enumerable.Repeat("vanish", icons.Length), "complete"], events);
        Assert.False(stars.IsCelebrating);
        Assert.All(icons, static icon =>
        {
            Assert.Equal(Vector3.Zero, icon.LocalPosition);
            Assert.Equal(Vector3.One, icon.LocalScale);
        });
        Assert.Null(Scenes.FindObject("Center Point"));
    }

    void AssertCollectsNextStar(CollectableObject stars)
    {
        WaitForCelebrationEnd();
        events.Clear();

        Collect(stars, 1);

        Assert.Equal("appear, to row, collected", TakeEvents());
    }

    static Transform[] GetIcons(CollectableObject stars) => stars.collectables.CollectedObjects[..stars.collectableAmount];
}
