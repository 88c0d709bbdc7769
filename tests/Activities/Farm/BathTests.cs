namespace Mobbi.Farm.Tests;

public sealed class BathTests
{
    readonly PlaySession play = FarmPlay.Open("Bath").Wait(8);
    readonly BathTimeController bath = BathTimeController.Instance;

    [Fact]
    public void An_animal_put_on_the_step_before_its_bath_goes_into_the_free_mud_after_a_tap()
    {
        bath.ActiveAnimals[0].LeaveSeat();
        bath.ReleaseAnimal(bath.ActiveAnimals[0], shouldSpawnNewAnimal: false);
        var animal = PutNewAnimalOnStep();

        animal.Signal();

        play.WaitUntil(() => animal.IsInMud);
        Assert.True(animal.exitWashingPoolPoint.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void An_animal_put_on_the_step_before_its_bath_leaves_the_step_after_a_tap_even_if_the_mud_is_taken()
    {
        var animal = PutNewAnimalOnStep();

        animal.Signal();

        Assert.True(animal.exitWashingPoolPoint.IsAvailableAndUnoccupied);
    }

    BathTimeAnimal PutNewAnimalOnStep()
    {
        Assert.True(bath.TrySpawnAnimal());
        var animal = bath.ActiveAnimals[^1];
        play.Wait(.2f);
        animal.StopAgentBehavior();
        animal.AttachToBaseSnapPeg(animal.exitWashingPoolPoint);
        play.WaitUntil(animal.IsIdle).Wait(1);
        Assert.Equal(BathTimeAnimal.BTAnimalBathingState.Clean, animal.State);
        return animal;
    }

    [Fact]
    public void A_clean_animal_in_the_trough_makes_room_for_a_dirty_one()
    {
        var dirty = bath.ActiveAnimals[0];
        Assert.True(bath.TrySpawnAnimal());
        var clean = bath.ActiveAnimals[^1];
        play.Wait(3);
        clean.StopAgentBehavior();
        clean.AttachToBaseSnapPeg(clean.snapPegs.OfType<WashingPoolSnapPeg>().First());
        Assert.True(clean.IsInWater);

        for (int tap = 0; tap < 12 && !dirty.IsInWater; tap++)
        {
            dirty.Signal();
            play.Wait(4);
        }

        Assert.True(dirty.IsInWater);
    }

    [Fact]
    public void An_animal_that_has_left_the_scene_frees_its_place()
    {
        var animal = bath.ActiveAnimals[0];
        var step = animal.exitWashingPoolPoint;
        animal.AttachToBaseSnapPeg(step);
        Assert.False(step.IsAvailableAndUnoccupied);

        bath.ReleaseAnimal(animal, shouldSpawnNewAnimal: false);

        Assert.True(step.IsAvailableAndUnoccupied);
    }

    [Fact]
    public void Animals_that_run_into_each_other_move_apart()
    {
        for (int i = 0; i < 2; i++)
        {
            Assert.True(bath.TrySpawnAnimal());
            play.Wait(3);
        }

        var first = bath.ActiveAnimals[1];
        var second = bath.ActiveAnimals[2];

        first.RunToTarget(first.frontAndCenterPoint, stoppingDistance: .2f, ignoreBounds: false, () => { });
        second.RunToTarget(second.frontAndCenterPoint, stoppingDistance: .2f, ignoreBounds: false, () => { });
        play.Wait(6);

        Assert.True(Vector3.Distance(first.Transform.Position, second.Transform.Position) > 1);
    }

    [Theory, InlineData(0, .5f), InlineData(0, 1), InlineData(1, 1)]
    public void An_animal_can_be_dragged_by_its_back_into_the_mud_and_the_trough(int peg, float gripHeight)
    {
        bath.ReleaseAnimal(bath.ActiveAnimals[0], shouldSpawnNewAnimal: false);
        Assert.True(bath.TrySpawnAnimal());
        var animal = bath.ActiveAnimals[0];
        play.Wait(1);
        animal.StopAgentBehavior();
        animal.Transform.Position = new(-.1f, 0, -7.4f);
        play.Wait(.1f);

        play.Touch(animal.Transform.Position.Add(y: gripHeight * animal.bucketTarget.Position.Y))
            .MoveTo(animal.snapPegs[peg].Transform.Position).Lift();

        play.WaitUntil(() => animal.Seat == animal.snapPegs[peg], timeout: 4);
    }

    [Fact]
    public void A_tap_that_slips_also_gets_a_response()
    {
        var animal = bath.ActiveAnimals[0];
        play.WaitUntil(animal.IsIdle);

        play.Touch(animal.Transform.Position.Add(y: .4f))
            .MoveTo(animal.Transform.Position.Add(x: .2f, y: .4f), seconds: .1f).Lift().Wait(.1f);

        Assert.False(animal.IsIdle());
    }

    [Fact]
    public void Tapping_an_animal_on_its_way_off_the_screen_does_not_stop_it()
    {
        var animal = bath.ActiveAnimals[0];
        animal.LeaveSeat();
        animal.coat.DirtAmount = 0;
        animal.coat.SudsAmount = 1;
        animal.RunToTarget(animal.exitStageRightPoint, stoppingDistance: 1, ignoreBounds: true, () => { });
        play.WaitUntil(() => !animal.IsInScreenBounds);

        for (int tap = 0; tap < 20; tap++)
        {
            animal.Signal();
            Assert.True(animal.IsPerformingAction);
            play.Wait(Time.FrameSeconds);
        }
    }
}
