namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet's bathroom: fulfils a wish of the pet there.</summary>
sealed class BathroomRound() : HouseRound("Bathroom")
{
    protected override void Play()
    {
        ChoosePet();
        GoTo(RoomState.Bathroom);
        CareIn(RoomState.Bathroom);
        Wait(1.5f);
        Show("There it goes");
        Reward("it feels well", () => House.expressions.Current == Expression.Happy);
        Wait(1);
        Show("Clean and happy");
    }
}
