using Toybox.Toys.Household;

namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the police yard: frees the robber, watches the chase, starts the car, locks the robber up again, and uses
/// everything else in the yard.
/// </summary>
sealed class RobberPlaythrough() : Playthrough("RescueAdventure/Robber")
{
    Robber robber = null!;
    ChasingOfficer officer = null!;
    Jail jail = null!;

    // World position in the prison cell to which figures are dragged, at the height of their waist.
    Vector3 CellPosition => jail.jailPeg.Transform.Position.Add(y: .9f);

    protected override void Play()
    {
        robber = Require<Robber>();
        officer = Require<ChasingOfficer>();
        jail = Require<Jail>();
        LockUpRobber();
        WatchChase();
        CatchRobberAgain();
        TryYardToys();
        DragRobberToToilet();
        LockUpDog();
        LockUpOfficer();
    }

    void LockUpRobber()
    {
        var isOver = () => robber.IsInJail && robber.SnapPeg is JailSnapPeg && officer.IsFree();
        RepeatUntil("the robber is behind bars, and she is free", isOver, () =>
        {
            bool isCellTakenByOther = jail.jailPeg.AttachedItem is not null && robber.SnapPeg != jail.jailPeg;
            if (isCellTakenByOther) Tap(jail);
            else if (!officer.IsFree()) FreeOfficer();
            else DragRobberIntoCell();
        });
        Wait(2);
        TakeScreenshot("Behind bars");
    }

    /// <summary>Frees the robber, watches the chase, and starts the police car.</summary>
    void WatchChase()
    {
        RepeatUntil("she runs after him", () => officer.IsInChase && robber.IsInChase, () => Tap(jail), timeout: 20);
        Wait(1.5f);
        TakeScreenshot("Stop, thief!");
        Tap(Require<ChaseInteractionTapArea>());
        Wait(2);
        Tap(Require<PoliceCar>());
        Wait(1.2f);
        TakeScreenshot("Out of the way!");
        WaitUntil("the car is back", () => Require<PoliceCar>().IsParked, timeout: 30);
    }

    void CatchRobberAgain()
    {
        RepeatUntil("he is in the cell", () => robber.IsInJail, () => DragRobberIntoCell());
        TakeScreenshot("Got you");
        WaitForReward("the officer gets her doughnut", () => officer.donut.IsPresent, timeout: 30);
        Wait(1.6f);
        TakeScreenshot("Yum!");
    }

    void TryYardToys()
    {
        Tap(Require<SecurityCamera>());
        Wait(1);
        TakeScreenshot("Smile!");
        Tap(Require<TappableEffect>());
        Tap(Require<Barrier>());
        Wait(.5f);
        TakeScreenshot("Up and down");
    }

    void LockUpOfficer()
    {
        RepeatUntil("she is behind bars", () => officer.SnapPeg is JailSnapPeg, () =>
        {
            if (CanTouch(officer)) Drag(officer, CellPosition);
            Wait(.5f);
        });
        WaitForReward("now the robber gets a doughnut", () => robber.donut.IsPresent);
        Tap(robber);
    }

    void DragRobberToToilet()
    {
        var toilet = FindAll<BaseSnapPeg>().Find(static peg => peg is not JailSnapPeg)!;
        RepeatUntil("he sits on the toilet", () => robber.SnapPeg == toilet, () =>
        {
            if (robber.SnapPeg is JailSnapPeg) Tap(jail);
            else if (CanTouch(robber)) Drag(robber, toilet.Transform.Position.Add(y: .7f));
            Wait(.5f);
        });
    }

    /// <summary>Puts the dog into the prison cell, and lets it out again.</summary>
    void LockUpDog()
    {
        var dog = Require<PoliceDog>();
        RepeatUntil("the dog is in the cell", () => dog.IsInJail, () =>
        {
            if (CanTouch(dog)) Drag(dog, jail.jailPeg.Transform.Position.Add(y: .5f));
            // The officer may stand in front of the dog to scold the robber.
            else if (ObjectInFrontOf(dog) == officer.Object) Drag(officer, onto: Target.OnScreen(.75f, .2f));
            Wait(.5f);
        });
        TakeScreenshot("Now you!");
        // The tap may already have let the dog out.
        RepeatUntil("it is out again", () => !dog.IsInJail || dog.SnapPeg is null, () => Tap(jail));
    }

    void DragRobberIntoCell()
    {
        if (CanTouch(robber)) Drag(robber, CellPosition);
        Wait(.5f);
    }

    void FreeOfficer()
    {
        if (officer.IsInJail && officer.SnapPeg is not JailSnapPeg) Drag(officer, CellPosition);
        else if (officer.IsInJail) Tap(jail);
        else Drag(officer, Target.Beside(officer, 0, -.2f));
        Wait(1);
    }
}
