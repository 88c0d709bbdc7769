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
}
