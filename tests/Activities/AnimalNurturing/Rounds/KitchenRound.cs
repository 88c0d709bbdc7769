namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet's kitchen: strokes the pet, opens the door to the rooster, and fulfils a wish.</summary>
sealed class KitchenRound() : HouseRound("Kitchen")
{
    protected override void Play()
    {
        ChoosePet();
        GoTo(RoomState.Kitchen);
        Tap(House.pet);
        Show("It likes to be stroked");
        Tap("Leaf");
        Wait(1);
        Show("Who is at the door?");
        CareIn(RoomState.Kitchen);
        Reward("it tastes", () => House.expressions.Current == Expression.Happy);
        Wait(.6f);
        Show("Yummy");
    }
}
