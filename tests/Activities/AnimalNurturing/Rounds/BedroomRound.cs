namespace Mobbi.AnimalNurturing.Tests;

/// <summary>
/// Automated playthrough of the pet's bedroom: switches from day to night, and gives the pet its toy or puts it to sleep.
/// </summary>
sealed class BedroomRound() : HouseRound("Bedroom")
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
            Show("Night falls");
        }
        CareIn(RoomState.Bedroom);
        Reward("it is content", () => House.expressions.Current is Expression.Happy or Expression.Sleeping);
        Wait(1);
        Show("That was what it wanted");
        WakeUp();
        Wait(.6f);
        Show("Good morning");
        Tap(Require<AlarmClockBrick_PETS>());
        Wait(.3f);
        Show("Wide awake, it likes that less");
    }
}
