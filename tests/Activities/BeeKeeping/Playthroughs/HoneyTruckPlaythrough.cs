namespace Mobbi.BeeKeeping.Tests;

/// <summary>
/// Automated playthrough of the honey truck scene: fills the ordered number of jars, loads them onto the truck, and sends the truck off.
/// </summary>
sealed class HoneyTruckPlaythrough() : Playthrough("BeeKeeping/HoneyTruck")
{
    HNEY_SceneController yard = null!;

    TruckMovement Truck => yard.truck;

    protected override void Play()
    {
        yard = Require<HNEY_SceneController>();
        WaitUntil("the truck says what it wants", () => Truck.CanBeLoaded, timeout: 60);
        Wait(1.6f);
        TakeScreenshot($"{Truck.OrderedJars} jars, please");
        var cheer = ListenFor(SFX.beee_pairs_cheer_celebration);
        RepeatUntil("all jars are on the truck", () => Truck.IsFull, LoadNextJar);
        Wait(.5f);
        TakeScreenshot("All aboard");
        RepeatUntil("it is on its way", () => !Truck.CanBeLoaded, () => Tap(Truck));
        Wait(.7f);
        TakeScreenshot("To the market!");
        WaitForReward("they cheer", cheer);
        WaitUntil("it is back for more", () => Truck.CanBeLoaded, timeout: 60);
    }

    void LoadNextJar()
    {
        var jar = FindAll<Jar_HNEY>().Find(static jar => jar.IsOnShelf);
        bool isKeeperWaiting = yard.Bellun is { IsBusy: false, Held: not null };
        if (isKeeperWaiting) Tap(Truck);
        else if (jar is null) Tap(yard.hive);
        else LoadJar(jar);
        Wait(1.2f);
        TakeScreenshot("One more");
    }

    // Sometimes drags a jar onto the truck. Otherwise taps the jar, so that the beekeeper carries it there.
    void LoadJar(Jar_HNEY jar)
    {
        var attachPoint = Truck.attachPointManager.OpenPoint;
        bool isDragged = attachPoint is not null && PickRandom(false, false, true);
        if (isDragged) Drag(jar, onto: attachPoint!);
        else if (!yard.Bellun.IsBusy) Tap(jar);
    }
}
