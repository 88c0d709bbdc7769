namespace Mobbi.WinterHoliday.Tests;

public sealed class IceTests
{
    public IceTests() => WinterHolidaySet.Register();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Skaters_stay_on_the_lake_and_stop_and_wave_if_they_are_not_tapped(int seed)
    {
        const float MaxOvershoot = 1.5f;
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Ice"), seed).Wait(1);
        var skaters = SkateController.Instance.skaters;
        var lake = SkateController.Instance.frozenLake;
        HashSet<Skater> skatersWhoWaved = [];

        for (int i = 0; i < 300; i++)
        {
            play.Wait(.2f);
            skatersWhoWaved.UnionWith(skaters.Where(static skater => skater.IsWaving()));
            Assert.All(skaters, skater =>
                Assert.InRange(lake.GetDistanceTo(skater.Transform.Position), 0, lake.outerRadius + MaxOvershoot));
            Assert.All(skaters, static skater => Assert.Equal(0, skater.Transform.Position.Y));
        }

        Assert.Equal(skaters.Length, skatersWhoWaved.Count);
    }
}
