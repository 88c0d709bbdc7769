namespace Mobbi.Farm.Tests;

public sealed class BedBuildingTests
{
    [Fact]
    public void Every_bed_can_be_built_by_taps_alone_and_every_fifth_star_clears_the_sky()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        var beds = bedtime.buildController;
        BedPlan[] plans = [.. beds.shortBuilds, .. beds.tallBuilds];

        foreach (var (night, plan) in plans.Index())
        {
            var previousBed = beds.ActiveBuild;
            beds.shortBuilds = [plan];
            beds.tallBuilds = [plan];
            play.WaitUntil(() => beds.ActiveBuild != previousBed && beds.ActiveBuild!.FullyExploded, timeout: 60).Wait(2);
            Assert.Equal(night % 5, bedtime.stars.StarCount);

            var bed = beds.ActiveBuild!;
            TapBricksIntoPlace(play, bed);
            Assert.True(bed.IsBuildComplete, plan.Name);

            play.WaitUntil(() => bedtime.ActiveAnimal!.IsInBed).Tap(bed.buildDoor).WaitUntil(() => bedtime.IsInCelebrationSequence);
            if (night % 5 == 4) play.WaitUntil(() => Array.TrueForAll(bedtime.stars.stars, HasTrail));
        }

        static bool HasTrail(NightSkyStar star) => star.celebrationParticle is { IsActiveAndEnabled: true, Count: > 0 };
    }

    [Fact]
    public void Tapping_a_misplaced_pillar_removes_it_only_if_it_is_in_the_way_of_the_bed()
    {
        var play = FarmPlay.Open("Bedtime");
        var beds = TimeForBedSceneController.Instance!.buildController;
        play.WaitUntil(() => beds.ActiveBuild is { FullyExploded: true }, timeout: 60).Wait(2);
        var bed = beds.ActiveBuild!;
        var mattress = bed.buildComponenets[0];
        var pillar = bed.buildComponenets[1];
        var position = bed.BrickPositions[0].Transform.Position;

        StandPillar(position);
        TapWithOthersHidden(pillar).Wait(2);
        Assert.False(pillar.IsClicked);

        StandPillar(position.Add(x: 4));
        TapWithOthersHidden(pillar).Wait(2);
        Assert.True(pillar is { IsClicked: true, IsLocked: false });

        TapWithOthersHidden(mattress).Wait(2);
        Assert.True(mattress.IsLocked);
        // The pillar is the next brick of the bed, and moves to its position without changing its size.
        TapWithOthersHidden(pillar).Wait(.1f);
        Assert.Equal(Vector3.One, pillar.Transform.LocalScale);
        play.Wait(2);
        Assert.True(pillar.IsLocked);

        void StandPillar(Vector3 point)
        {
            pillar.Rigidbody!.IsDynamic = false;
            pillar.Transform.SetPose(point.Add(y: .1f), Quaternion.Identity);
            pillar.SnapBrick();
            play.Wait(1);
            Assert.True(pillar is { IsClicked: true, IsLocked: false });
        }

        // Taps a brick of the bed. Hides the other loose bricks first, because they could cover it.
        PlaySession TapWithOthersHidden(FreeBuildKiroBrick target)
        {
            foreach (var brick in bed.buildComponenets) brick.Object.IsActive = brick == target || brick.IsClicked;
            return play.Tap(target);
        }
    }

    static void TapBricksIntoPlace(PlaySession play, TimeForBedBuildBlueprint bed)
    {
        for (int i = 0; i < bed.buildComponenets.Length; i++)
        {
            var nextBrick = bed.buildComponenets.First(brick => !brick.IsClicked && bed.CorrectTapOption(brick));
            play.Tap(nextBrick).Wait(2);
        }
    }
}
