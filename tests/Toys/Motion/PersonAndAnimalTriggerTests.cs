using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class PersonAndAnimalTriggerTests
{
    public PersonAndAnimalTriggerTests() => Meadow.Open();

    [Fact]
    public void Trigger_of_a_person_plays_the_state_of_the_same_name_and_returns_to_idle() =>
        AssertTriggersReturnTo("Idle", Toy.RoundPerson(Characters.Mei), ToyControllers.byName["Person"]);

    [Fact]
    public void Trigger_of_an_animal_plays_the_state_of_the_same_name_and_returns_to_idle() =>
        AssertTriggersReturnTo("Idle", Toy.Animal("dog"), ToyControllers.byName["Animal"]);

    [Fact]
    public void Sitting_person_sits_again_after_a_triggered_state() =>
        AssertTriggersReturnTo("Sit", Toy.RoundPerson(Characters.Mei), ToyControllers.byName["Person"], isSitting: true);

    static void AssertTriggersReturnTo(string restingState, Toy toy, AnimatorController controller, bool isSitting = false)
    {
        var animator = toy.Instantiate().Get<Animator>()!;
        animator.SetBool("isSitting", isSitting);
        foreach (string trigger in controller.Layers[0].States.Select(static state => state.Trigger).OfType<string>().Distinct())
        {
            World.Simulate(.1f);
            animator.SetTrigger(trigger);
            World.Simulate(.3f);
            Assert.Equal(trigger, animator.CurrentState()!.Name);

            if (animator.CurrentState()!.Clip.Loops) animator.SetTrigger("Idle");
            World.Simulate(3.2f);
            Assert.Equal(restingState, animator.CurrentState()!.Name);
        }
    }
}
