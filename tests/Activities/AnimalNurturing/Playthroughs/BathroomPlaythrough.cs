namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet's bathroom: fulfils one of the pet's wishes there.</summary>
sealed class BathroomPlaythrough() : HousePlaythrough("Bathroom")
{
    const string NoWishReason = "the pet has no new wish until it is left alone in the bathroom";

    protected override Dictionary<string, string> PostponesSoundsOnPurpose => new()
    {
        ["Toilet brick"] = NoWishReason,
        ["ToothBrush brick"] = NoWishReason,
        ["Shower brick"] = NoWishReason,
        ["Soap brick"] = NoWishReason,
    };

    protected override void Play()
    {
        ChoosePet();
        GoTo(RoomState.Bathroom);
        GrantWishIn(RoomState.Bathroom);
        Wait(1.5f);
        TakeScreenshot("There it goes");
        WaitForReward("it feels well", () => House.expressions.Current == Expression.Happy);
        Wait(1);
        TakeScreenshot("Clean and happy");
    }
}
