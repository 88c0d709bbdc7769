using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BathTests
{
    [Theory, InlineData(true), InlineData(false)]
    public void An_animal_that_was_put_on_the_step_before_its_bath_leaves_it_at_a_tap(bool isMudFree)
    {
        var play = FarmPlay.Open("Bath").Run(8);
        var bath = BathTimeController.Instance;
        if (isMudFree)
        {
            bath.ActiveAnimals[0].LeaveSeat();
            bath.ReleaseAnimal(bath.ActiveAnimals[0], shouldSpawnNewAnimal: false);
        }
        Assert.True(bath.TrySpawnAnimal());
        var animal = bath.ActiveAnimals[^1];
        play.Run(.2f);
        animal.StopAgentBehavior();
        animal.AttachToBaseSnapPeg(animal.exitWashingPoolPoint);
        play.RunUntil(animal.IsIdle).Run(1);
        Assert.Equal(BathTimeAnimal.BTAnimalBathingState.Clean, animal.State);

        animal.Signal();
        if (isMudFree) play.RunUntil(() => animal.IsInMud);
        Assert.True(animal.exitWashingPoolPoint.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void One_that_was_put_into_the_trough_clean_makes_room_for_a_dirty_one()
    {
        var play = FarmPlay.Open("Bath").Run(8);
        var bath = BathTimeController.Instance;
        var dirty = bath.ActiveAnimals[0];
        Assert.True(bath.TrySpawnAnimal());
        var clean = bath.ActiveAnimals[^1];
        play.Run(3);
        clean.StopAgentBehavior();
        clean.AttachToBaseSnapPeg(clean.snapPegs.OfType<WashingPoolSnapPeg>().First());
        Assert.True(clean.IsInWater);

        for (int tap = 0; tap < 12 && !dirty.IsInWater; tap++)
        {
            dirty.Signal();
            play.Run(4);
        }

        Assert.True(dirty.IsInWater);
    }

    [Fact]
    public void Whoever_has_gone_keeps_no_place()
    {
        FarmPlay.Open("Bath").Run(8);
        var bath = BathTimeController.Instance;
        var animal = bath.ActiveAnimals[0];
        var step = animal.exitWashingPoolPoint;
        animal.AttachToBaseSnapPeg(step);
        Assert.False(step.IsAvailableAndUnoccupied);

        bath.ReleaseAnimal(animal, shouldSpawnNewAnimal: false);
        Assert.True(step.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void Animals_that_walk_into_each_other_part()
    {
        var play = FarmPlay.Open("Bath").Run(8);
        var bath = BathTimeController.Instance;
        for (int i = 0; i < 2; i++)
        {
            Assert.True(bath.TrySpawnAnimal());
            play.Run(3);
        }

        var (one, other) = (bath.ActiveAnimals[1], bath.ActiveAnimals[2]);

        foreach (var animal in new[] { one, other }) animal.RunToTarget(animal.frontAndCenterPoint, .2f, ignoreBounds: false, () => { });
        play.Run(6);

        Assert.True(Vector3.Distance(one.Transform.Position, other.Transform.Position) > 1);
    }
}
