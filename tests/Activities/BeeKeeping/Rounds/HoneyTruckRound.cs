namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the honey truck scene: fills the ordered number of jars, loads them onto the truck, and sends the truck off.
/// </summary>
sealed class HoneyTruckRound() : Round("BeeKeeping/HoneyTruck")
{
    HNEY_SceneController yard = null!;

    TruckMovement Truck => yard.truck;

    protected override void Play()
    {
        yard = Require<HNEY_SceneController>();
        WaitUntil("the truck says what it wants", () => !Truck.IsMoving, atMost: 60);
        Wait(1.6f);
        Show($"{Truck.AmountOfJars} jars, please");
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        Until("all jars are on the truck", () => Truck.IsFull, LoadNextJar);
        Wait(.5f);
        Show("All aboard");
        Until("it is on its way", () => Truck.IsMoving, () => Tap(Truck));
        Wait(.7f);
        Show("To the market!");
        Reward("they cheer", cheer);
        WaitUntil("it is back for more", () => !Truck.IsMoving, atMost: 60);
    }

    void LoadNextJar()
    {
        var jar = All<Jar_HNEY>().Find(static jar => jar.IsOnShelf);
        bool isKeeperWaiting = yard.Bellun is { IsBusy: false, Held: not null };
        if (isKeeperWaiting) Tap(Truck);
        else if (jar is null) Tap(yard.hive);
        else if (Truck.attachPointManager.OpenPoint is { } attachPoint && AnyOf(false, false, true)) Drag(jar, onto: attachPoint);
        else if (!yard.Bellun.IsBusy) Tap(jar);
        Wait(1.2f);
        Show("One more");
    }
}
