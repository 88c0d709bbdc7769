namespace Mobbi.AnimalNurturing.Tests;

/// <summary>Turns day into night, and gives the pet its toy or its sleep.</summary>
sealed class BedroomRound() : HouseRound("Bedroom")
{
    protected override void Play()
    {
        Choose();
        GoTo(RoomState.Bedroom);
        var sky = The<DayNightBrick_PETS>();
        if (sky.IsTouchable)
        {
            Tap(sky);
            Wait(3);
            Show("Night falls");
        }
        CareIn(RoomState.Bedroom);
        Reward("it is content", () => House.expressions.Now is Expression.Happy or Expression.Sleeping);
        Wait(1);
        Show("That was what it wanted");
        WakeUp();
        Wait(.6f);
        Show("Good morning");
        Tap(The<AlarmClockBrick_PETS>());
        Wait(.3f);
        Show("Wide awake, it likes that less");
    }
}
