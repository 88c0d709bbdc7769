namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet selection: sends away the current pet and chooses another one.</summary>
sealed class ChoiceRound() : HouseRound("Choice")
{
    protected override Dictionary<string, string> SilentOnPurpose => [];

    protected override void Play()
    {
        Until("there is a choice", () => House.pet.petObject is null && All<PetSelection>().Count > 0, () =>
        {
            if (House.resetButton is { CanInteract: true } another) Tap(another);
            Wait(1);
        });
        Show("Who wants to come in?");
        ChoosePet();
        Wait(.4f);
        Show("Hooray");
        Reward("the pet thinks of its first wish", () => House.thoughts.ThoughtBubbleVisible && House.thoughts.CurrentThought is not null);
        Wait(1.4f);
        Show("It waves, and would like something");
    }
}
