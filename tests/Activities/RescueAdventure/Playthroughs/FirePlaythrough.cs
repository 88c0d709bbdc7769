namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the fire scene: lights a fire, makes the firemen put it out, and then uses the hydrant, a door, a window, the
/// alarm and the dog.
/// </summary>
sealed class FirePlaythrough() : Playthrough("RescueAdventure/Fire")
{
    protected override void Play()
    {
        var fire = Require<Fire>();
        RepeatUntil("the fire burns high", () => fire.CurrentFireLevel > .8f, () => Tap(fire));
        TakeScreenshot("A cheeky little fire");
        PutOut(fire);
        Wait(2);
        TryYardToys();
        Wait(4);
        RingAlarm();
    }

    void PutOut(Fire fire)
    {
        var game = Require<FireGameController>();
        RepeatUntil("the fire is out", () => fire.CurrentFireLevel <= 0, () => SprayAt(fire));
        WaitForReward("the brigade celebrates", () => game.fireman1.IsCelebrating || game.fireman2.IsCelebrating);
    }

    void TryYardToys()
    {
        // A figure may cover the hydrant or the door.
        if (CanTouch(Require<Hydrant>())) Hold(Require<Hydrant>(), seconds: 1.5f);
        if (CanTouch(Require<DoorOpen>())) Tap(Require<DoorOpen>());
        Tap(Require<WindowOpen>());
        TakeScreenshot("Hello up there!");
    }

    // Rings the alarm, and taps the dog, which then lifts its leg.
    void RingAlarm()
    {
        Tap("alarm");
        Wait(.3f);
        TakeScreenshot("The alarm!");
        var dog = Require<FireDog>();
        if (CanTouch(dog)) Tap(dog);
        Wait(3.2f);
        TakeScreenshot("It could not wait");
    }

    /// <summary>
    /// Makes a fireman spray water, by holding him and dragging towards a fire. Ends when the fire is out, when he runs away, or after a
    /// timeout.
    /// </summary>
    void SprayAt(Fire fire)
    {
        var firemen = FindAll<Fireman>().FindAll(fireman => !fireman.IsInAir && CanTouch(fireman));
        if (firemen.Count == 0) return;
        var fireman = PickRandom(firemen);
        bool isFireOnRight = fire.Transform.Position.X > fireman.Transform.Position.X;
        var finger = Press(fireman).MoveBy(isFireOnRight ? .15f : -.15f, .12f);
        for (int i = 0; i < 40 && fire.CurrentFireLevel > 0 && !fireman.IsRunningAway; i++)
        {
            Wait(.2f);
            if (i == 5) TakeScreenshot("Water!");
        }
        finger.Lift();
    }
}
