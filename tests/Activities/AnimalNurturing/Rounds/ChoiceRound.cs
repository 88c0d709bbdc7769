namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Brings a pet into the house; if there is one already, another.</summary>
sealed class ChoiceRound() : HouseRound("Choice")
{
    protected override void Play()
    {
        if (House.pet.petObject is not null)
        {
            Tap(House.resetButton);
            Until("there is a choice again", () => House.pet.petObject is null && All<PetSelection>().Count == 3, () => Wait(.2f));
        }
        Show("Who wants to come in?");
        Choose();
        Wait(.4f);
        Show("Hooray");
        Reward("the pet thinks of its first wish", () => House.thoughts.ThoughtBubbleVisible && House.thoughts.CurrentThought is not null);
        Wait(1.4f);
        Show("It waves, and would like something");
    }
}
