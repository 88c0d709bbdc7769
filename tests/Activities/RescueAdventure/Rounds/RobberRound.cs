using Toybox.Toys.Household;

namespace Mobbi.RescueAdventure.Tests;

/// <summary>
/// Automated playthrough of the police yard: frees the robber, watches the chase, starts the car, locks the robber up again, and uses
/// everything else in the yard.
/// </summary>
sealed class RobberRound() : Round("RescueAdventure/Robber")
{
    protected override void Play()
    {
        var robber = Require<Robber>();
        var officer = Require<ChasingOfficer>();
        var jail = Require<Jail>();
        var isOver = () => robber.IsInJail && robber.SnapPeg is JailSnapPeg && officer.IsFree();
        Until("the robber is behind bars, and she is free", isOver, () =>
        {
            // If another prisoner is in the cell, he must be freed first.
            if (jail.jailPeg.AttachedItem is { } other && other != (ISnappable)robber) Tap(jail);
            else if (!officer.IsFree()) FreeOfficer(officer, jail);
            else DragIntoCell(robber, jail);
        });
        Wait(2);
        Show("Behind bars");
        Until("she runs after him", () => officer.IsInChase && robber.IsInChase, () => Tap(jail), atMost: 20);
        Wait(1.5f);
        Show("Stop, thief!");
        Tap(Require<ChaseInteractionTapArea>());
        Wait(2);
        Tap(Require<PoliceCar>());
        Wait(1.2f);
        Show("Out of the way!");
        WaitUntil("the car is back", () => Require<PoliceCar>().IsParked, atMost: 30);
        Until("he is in the cell", () => robber.IsInJail, () => DragIntoCell(robber, jail));
        Show("Got you");
        Reward("the officer gets her doughnut", () => officer.donut.IsPresent, atMost: 30);
        Wait(1.6f);
        Show("Yum!");
        Tap(Require<SecurityCamera>());
        Wait(1);
        Show("Smile!");
        Tap(Require<TappableEffect>());
        Tap(Require<Barrier>());
        Wait(.5f);
        Show("Up and down");
        DragToToilet(robber, jail);
        LockUpDog(jail);
        Until("she is behind bars", () => officer.SnapPeg is JailSnapPeg, () =>
        {
            if (CanTouch(officer)) Drag(officer, GetWaistPosition(jail));
            Wait(.5f);
        });
        Reward("now the robber gets a doughnut", () => robber.donut.IsPresent);
        Tap(robber);
    }

    // Returns the world position of a prisoner's waist in the cell.
    static Vector3 GetWaistPosition(Jail jail) => jail.jailPeg.Transform.Position.Add(y: .9f);

    void DragToToilet(Robber robber, Jail jail)
    {
        var toilet = All<BaseSnapPeg>().Find(static peg => peg is not JailSnapPeg)!;
        Until("he sits on the toilet", () => robber.SnapPeg == toilet, () =>
        {
            if (robber.SnapPeg is JailSnapPeg) Tap(jail);
            else if (CanTouch(robber)) Drag(robber, toilet.Transform.Position.Add(y: .7f));
            Wait(.5f);
        });
    }

    /// <summary>Puts the dog into the cell, and lets it out again.</summary>
    void LockUpDog(Jail jail)
    {
        var dog = Require<PoliceDog>();
        Until("the dog is in the cell", () => dog.IsInJail, () =>
        {
            if (CanTouch(dog)) Drag(dog, jail.jailPeg.Transform.Position.Add(y: .5f));
            // The officer may stand in front of the dog to scold the robber.
            else if (ObjectInFrontOf(dog)?.Get<ChasingOfficer>() is { } officer) Drag(officer, onto: Target.OnScreen(.75f, .2f));
            Wait(.5f);
        });
        Show("Now you!");
        // The tap may already have pulled the dog out.
        Until("it is out again", () => !dog.IsInJail || dog.SnapPeg is null, () => Tap(jail));
    }

    void DragIntoCell(Robber robber, Jail jail)
    {
        if (CanTouch(robber)) Drag(robber, GetWaistPosition(jail));
        Wait(.5f);
    }

    void FreeOfficer(ChasingOfficer officer, Jail jail)
    {
        if (officer.IsInJail && officer.SnapPeg is not JailSnapPeg) Drag(officer, GetWaistPosition(jail));
        else if (officer.IsInJail) Tap(jail);
        else Drag(officer, Target.Beside(officer, 0, -.2f));
        Wait(1);
    }
}
