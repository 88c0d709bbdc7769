namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Automated playthrough of the pet's kitchen: strokes the pet, opens the door to the rooster, and fulfils a wish.</summary>
sealed class KitchenPlaythrough() : HousePlaythrough("Kitchen")
{
    protected override void Play()
    {
        ChoosePet();
        GoTo(RoomState.Kitchen);
        Tap(House.pet);
        TakeScreenshot("It likes to be stroked");
        Tap("Leaf");
        Wait(1);
        TakeScreenshot("Who is at the door?");
        GrantWishIn(RoomState.Kitchen);
        WaitForReward("it tastes", () => House.expressions.Current == Expression.Happy);
        Wait(.6f);
        TakeScreenshot("Yummy");
    }
}
