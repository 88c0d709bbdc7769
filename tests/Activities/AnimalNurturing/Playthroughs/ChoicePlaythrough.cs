namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet selection: sends away the current pet and chooses another one.</summary>
sealed class ChoicePlaythrough() : HousePlaythrough("Choice")
{
    protected override Dictionary<string, string> UnresponsiveOnPurpose => [];

    protected override void Play()
    {
        RepeatUntil("there is a choice", () => House.pet.petObject is null && FindAll<PetSelection>().Count > 0, () =>
        {
            if (House.resetButton is { CanInteract: true } another) Tap(another);
            Wait(1);
        });
        TakeScreenshot("Who wants to come in?");
        ChoosePet();
        Wait(.4f);
        TakeScreenshot("Hooray");
        WaitForReward("the pet thinks of its first wish",
            () => House.thoughtBubble.ThoughtBubbleVisible && House.thoughtBubble.CurrentThought is not null);
        Wait(1.4f);
        TakeScreenshot("It waves, and would like something");
    }
}
