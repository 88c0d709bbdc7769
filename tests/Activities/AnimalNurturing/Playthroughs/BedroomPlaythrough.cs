namespace Mobbi.AnimalNurturing.Tests;

/// <summary>
/// Automated playthrough of the pet's bedroom: switches from day to night, and gives the pet its toy or puts it to sleep.
/// </summary>
sealed class BedroomPlaythrough() : HousePlaythrough("Bedroom")
{
    protected override void Play()
    {
        ChoosePet();
        GoTo(RoomState.Bedroom);
        var sky = Require<DayNightBrick_PETS>();
        if (sky.IsTouchable)
        {
            Tap(sky);
            Wait(3);
            TakeScreenshot("Night falls");
        }
        GrantWishIn(RoomState.Bedroom);
        WaitForReward("it is content", () => House.expressions.Current is Expression.Happy or Expression.Sleeping);
        Wait(1);
        TakeScreenshot("That was what it wanted");
        WakeUp();
        Wait(.6f);
        TakeScreenshot("Good morning");
        Tap(Require<AlarmClockBrick_PETS>());
        Wait(.3f);
        TakeScreenshot("Wide awake, it likes that less");
    }
}
