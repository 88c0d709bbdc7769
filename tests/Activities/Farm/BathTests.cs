using Mobbi.Farm;

namespace Toybox.Activities.Tests;

public sealed class BathTests
{
    [Fact]
    public void An_animal_that_was_put_on_the_step_before_its_bath_goes_into_the_mud_at_a_tap()
    {
        var play = FarmPlay.Open("Bath").Run(8);
        var bath = BathTimeController.Instance;
        bath.ActiveAnimals[0].LeaveSeat();
        bath.ReleaseAnimal(bath.ActiveAnimals[0], shouldSpawnNewAnimal: false);
        Assert.True(bath.TrySpawnAnimal());
        var animal = bath.ActiveAnimals[0];
        play.Run(.2f);
        animal.StopAgentBehavior();
        animal.AttachToBaseSnapPeg(animal.exitWashingPoolPoint);
        play.RunUntil(animal.IsIdle).Run(1);
        Assert.Equal(BathTimeAnimal.BTAnimalBathingState.Clean, animal.State);

        animal.Signal();
        play.RunUntil(() => animal.IsInMud);
        Assert.True(animal.exitWashingPoolPoint.IsAvailableAndUnoccupied);
    }
}
