namespace Mobbi.Treehouse.Tests;

public sealed class DreamTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Taps_on_the_dreamer_alone_lead_up_every_tree_and_the_umbrella_leads_home(int level)
    {
        TreehouseSet.Register();
        var play = Play.Open(PlaySet.WayTo("Treehouse/Dream")).Run(1);
        DreamDiary.Level = level;
        var night = DRTRSceneController.Instance;
        play.RunUntil(() => night.playBedroom);
        var kid = night.kids[level];
        play.Tap(kid.Name).RunUntil(() => night.playTreehouse).Run(3);
        for (int taps = 0; night.climb.Floor != night.Tree.Top; taps++)
        {
            Assert.True(taps < 12, "He does not get on.");
            play.Tap(kid.Name).RunUntil(() => !kid.IsBusy);
        }
        play.Tap("Golden door").RunUntil(() => night.Tree.IsUmbrellaOut).Run(1).Tap("Umbrella").RunUntil(() => night.playBedroom);
        Assert.Equal(Math.Min(level + 1, 2), DreamDiary.Level);
        Assert.All(night.kids, static child => Assert.IsType<DeepSleepState>(child.CurrentState));
    }
}
