namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Lights the fire, holds a fireman until it is out, and then sees what else there is: water, a dog, a door and an alarm.
/// </summary>
sealed class FireRound() : Round("RescueAdventure/Fire")
{
    protected override void Play()
    {
        var game = Require<FireGameController>();
        var fire = Require<Fire>();
        var dog = Require<FireDog>();
        Until("the fire burns high", () => fire.CurrentFireLevel > .8f, () => Tap(fire));
        Show("A cheeky little fire");
        Until("the fire is out", () => fire.CurrentFireLevel <= 0, () =>
        {
            if (All<Fireman>().FindAll(fireman => !fireman.IsInAir && CanTouch(fireman)) is not { Count: > 0 } men) return;
            var man = AnyOf(men);
            // He only aims at what is before him, and turns the way he is pulled. If that does not help, the next try is from elsewhere.
            var finger = Press(man).MoveBy(fire.Transform.Position.X > man.Transform.Position.X ? .15f : -.15f, .12f);
            for (int look = 0; look < 40 && fire.CurrentFireLevel > 0 && !man.IsRunningAway; look++)
            {
                Wait(.2f);
                if (look == 5) Show("Water!");
            }
            finger.Lift();
        });
        Reward("the brigade celebrates", () => game.fireman1.IsCelebrating || game.fireman2.IsCelebrating);
        Wait(2);
        // Somebody may stand before them.
        if (CanTouch(Require<Hydrant>())) Hold(Require<Hydrant>(), 1.5f);
        if (CanTouch(Require<DoorOpen>())) Tap(Require<DoorOpen>());
        Tap(Require<WindowOpen>());
        Show("Hello up there!");
        Wait(4);
        Tap("alarm");
        Wait(.3f);
        Show("The alarm!");
        if (CanTouch(dog)) Tap(dog);
        Wait(3.2f);
        Show("It could not wait");
    }
}
