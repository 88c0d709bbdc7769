namespace Mobbi.WinterHoliday.Tests;

public sealed class IceTests
{
    public IceTests() => WinterHolidaySet.Register();

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Skaters_stay_on_the_lake_and_stop_and_wave_if_they_are_not_tapped(int seed)
    {
        const float MaxOvershoot = .1f;
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Ice"), seed).Wait(1);
        var skaters = SkateController.Instance.skaters;
        var lake = SkateController.Instance.frozenLake;
        HashSet<Skater> skatersWhoWaved = [];

        for (int i = 0; i < 300; i++)
        {
            play.Wait(.2f);
            skatersWhoWaved.UnionWith(skaters.Where(static skater => skater.IsWaving()));
            Assert.All(skaters, skater =>
                Assert.InRange(lake.GetDistanceTo(skater.Transform.Position), 0, lake.iceRadius + MaxOvershoot));
            Assert.All(skaters, static skater => Assert.Equal(0, skater.Transform.Position.Y, .001f));
        }

        Assert.Equal(skaters.Length, skatersWhoWaved.Count);
    }

    [Fact]
    public void Neither_quick_taps_nor_the_next_stroke_interrupt_a_trick()
    {
        const int TrickCount = 5;
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Ice")).Wait(6);
        var skater = SkateController.Instance.skaters[0];

        for (int i = 0; i < TrickCount; i++)
        {
            play.WaitUntil(() => skater is { IsDoingSoloTrick: false, IsDoingTrick: false, CanSkate: true });
            if (!skater.IsSkating) skater.PlayTrick();
            skater.PlayTrick();
            play.WaitUntil(() => skater.IsDoingSoloTrick, timeout: .1f);
            float progress = 0;
            while (skater.IsDoingSoloTrick)
            {
                progress = skater.animator.GetProgress();
                skater.PlayTrick();
                play.Wait(.05f);
            }
            Assert.True(progress > .9f);
        }
    }

    [Fact]
    public void A_skater_also_does_a_trick_if_the_finger_slips_during_the_tap()
    {
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("WinterHoliday/Ice")).Wait(1);
        var skater = SkateController.Instance.skaters[0];
        play.WaitUntil(() => skater is { IsSkating: true, IsDoingSoloTrick: false, IsDoingTrick: false, Transform.Position.Z: < 0 });

        var finger = play.Touch(skater.HeadTransform.Position);
        finger.MoveTo(finger.Position + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift().Wait(.1f);

        Assert.True(skater.IsDoingSoloTrick);
    }
}
