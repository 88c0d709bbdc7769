using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

public sealed class WalkingAnimalTests
{
    public WalkingAnimalTests() => Meadow.Open();

    [Fact]
    public void Animal_reports_the_start_of_walking_and_each_step()
    {
        var dog = Toy.Animal("dog").Instantiate().Get<Animator>()!;
        int steps = 0;
        dog.EventReached += animationEvent =>
        {
            if (animationEvent == FigureClips.Step) steps++;
        };
        World.Simulate(1);
        Assert.True(dog.IsInState("Idle"));
        Assert.Equal(0, steps);

        dog.SetFloat("walkSpeed", 2);
        World.Step();
        Assert.True(dog.IsInState("Walk"));
        Assert.True(dog.IsTakingTransition("ToWalk"));

        World.Simulate(1.6f);
        // The animation of an animal with short legs is faster, so there are more steps than in the clip.
        Assert.InRange(steps, 5, 8);
    }
}
