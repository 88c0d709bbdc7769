using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class PersonAndAnimalTriggerTests
{
    public PersonAndAnimalTriggerTests() => Meadow.Open();

    [Theory]
    [InlineData("Person", false)]
    [InlineData("Person", true)]
    [InlineData("Animal", false)]
    public void Trigger_plays_the_state_of_the_same_name_and_returns_to_idle(string controller, bool isSitting)
    {
        var toy = controller == "Person" ? Toy.RoundPerson(Characters.Mei) : Toy.Animal("dog");
        var animator = toy.Instantiate().Get<Animator>()!;
        animator.SetBool("isSitting", isSitting);
        var states = ToyControllers.byName[controller].Layers[0].States;
        foreach (string trigger in states.Select(static state => state.Trigger).OfType<string>().Distinct())
        {
            World.Simulate(.1f);
            animator.SetTrigger(trigger);
            World.Simulate(.3f);
            Assert.Equal(trigger, animator.CurrentState()!.Name);
            if (animator.CurrentState()!.Clip.Loops) animator.SetTrigger("Idle");
            World.Simulate(3.2f);
            Assert.Equal(isSitting ? "Sit" : "Idle", animator.CurrentState()!.Name);
        }
    }
}
