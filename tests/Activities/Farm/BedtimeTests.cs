using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BedtimeTests
{
    [Fact]
    public void Every_bed_is_finished_by_taps_alone_and_every_fifth_star_clears_the_sky()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        var beds = bedtime.buildController;
        BedPlan[] plans = [.. beds.shortBuilds, .. beds.tallBuilds];

        foreach (var (night, plan) in plans.Index())
        {
            var old = beds.ActiveBuild;
            beds.shortBuilds = beds.tallBuilds = [plan];
            play.RunUntil(() => beds.ActiveBuild != old && beds.ActiveBuild!.FullyExploded, atMost: 60).Run(2);
            Assert.Equal(night % 5, bedtime.stars.StarCount);

            var bed = beds.ActiveBuild!;
            foreach (var brick in bed.BuildComponenets)
                play.Tap(bed.BuildComponenets.First(one => !one.IsClicked && bed.CorrectTapOption(one))).Run(2);
            Assert.True(bed.IsBuildComplete, plan.Name);

            play.RunUntil(() => bedtime.ActiveAnimal!.IsInBed).Tap(bed.buildDoor).RunUntil(() => bedtime.IsInCelebrationSequence);
        }
    }
}
