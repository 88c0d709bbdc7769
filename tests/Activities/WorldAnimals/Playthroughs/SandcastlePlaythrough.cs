using Mobbi;
using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the sandcastle: builds with three bricks from the bucket, puts a child on them, takes a brick off, and taps the
/// toucan.
/// </summary>
sealed class SandcastlePlaythrough() : Playthrough("WorldAnimals/Sandcastle")
{
    /// <summary>Number of failed searches for a fitting brick after which the playthrough makes room on the castle.</summary>
    const int SearchesBeforeClearing = 6;

    ImmovableBrick castle = null!;
    int failedSearches;

    int BuiltCount => FindAll<Brick>().Count(static brick => brick.IsAttached && brick is not ImmovableBrick);

    protected override void Play()
    {
        castle = Require<ImmovableBrick>();
        // The castle may be full from an earlier playthrough.
        RepeatUntil("there is room to build", () => BuiltCount < 3, TakeOff);
        int goal = BuiltCount + 3;
        RepeatUntil("three bricks are built in", () => BuiltCount >= goal, AddNextBrick, timeout: 300);
        WaitForReward("the castle grows", () => BuiltCount >= goal);

        PutKidOnCastle();
        RepeatUntil("a brick is taken off", () => BuiltCount < goal, TakeOff);
        WaitForReward("it can be taken apart", () => BuiltCount < goal);

        MakeToucanFly();
    }

    void PutKidOnCastle()
    {
        RepeatUntil("a child is on the sand", () => FindAll<SandcastleKid>().Exists(static kid => kid.Seat is null), TakeOff);
        var kid = Require<SandcastleKid>(static kid => kid.Seat is null);
        RepeatUntil("it stands on the castle", () => kid.Seat is SnapPegForBuildingSystem, () =>
        {
            var freePeg = kid.snapPegs.Find(static peg => peg is SnapPegForBuildingSystem { IsAvailable: true, AttachedItem: null });
            if (freePeg is null) TakeOff();
            else if (CanTouch(kid)) Drag(kid, onto: freePeg);
            else TapOrClear(kid);
            Wait(.3f);
        });
        TakeScreenshot("A child stands on it");
        RepeatUntil("it waves", () => kid.IsWaving() || kid.IsHappy, () => Tap(kid));
    }

    void MakeToucanFly()
    {
        var toucan = Require<CameoBird>();
        RepeatUntil("the toucan flies", () => toucan.IsVisible && toucan.State != CameoBird.BirdState.Perched, () =>
        {
            // The toucan does not return while a child sits on its perch.
            if (toucan.treePegScriptRef.AttachedItem is Human sitter && CanTouch(sitter)) Drag(sitter, onto: Target.OnScreen(.6f, .12f));
            else TapOrClear(toucan);
        });
        TakeScreenshot("The toucan flies up");
        Wait(1);
        if (CanTouch(toucan)) Tap(toucan);
    }

    void AddNextBrick()
    {
        // A brick is easier to touch once it has landed.
        if (FindAll<Brick>().Exists(IsFlying))
        {
            Wait(.2f);
            return;
        }
        if (FindFittingBrick() is var (brick, position))
        {
            failedSearches = 0;
            Drag(brick, onto: Target.Point(() => position, "the castle"));
        }
        else SearchOn();
        Wait(.6f);
    }

    // Gets another brick out of the bucket. After several bricks that do not fit, makes room on the castle instead.
    void SearchOn()
    {
        failedSearches++;
        if (failedSearches % SearchesBeforeClearing == 0) MakeRoom();
        else Tap(Require<BucketBrickSpawner>());
    }

    /// <summary>Returns a loose brick that fits on the castle, and its position there, or null.</summary>
    (Brick Brick, Vector3 Position)? FindFittingBrick()
    {
        foreach (var brick in FindLooseBricks())
            if (FindFreePosition(brick) is { } position) return (brick, position);
        return null;
    }

    static bool IsFlying(Brick brick) => brick.Get<PhysicsBody>() is { IsDynamic: true } body && body.Velocity.Length() > 1;

    List<Brick> FindLooseBricks() =>
        FindAll<Brick>().FindAll(brick => brick is { IsAttached: false, IsDraggable: true } && CanTouch(brick));

    /// <summary>Returns the lowest position on the castle's free pegs where a brick fits, or null.</summary>
    Vector3? FindFreePosition(Brick brick)
    {
        // The position of the hole is that in the upright brick, because a leaning brick is set upright as soon as it is touched.
        var holeOffset = Vector3.Transform(brick.holes[0].Transform.Position - brick.Transform.Position,
            Quaternion.Inverse(brick.Transform.Rotation));
        foreach (var peg in castle.AllPegs.Where(static peg => !peg.IsOccupied).OrderBy(static peg => peg.Transform.Position.Y))
        {
            var position = peg.Transform.Position - holeOffset;
            if (position.Y < 4 && brick.HasSpaceAt(position)) return position.Add(y: .45f);
        }
        return null;
    }

    void MakeRoom()
    {
        if (FindAll<SandcastleKid>().Find(kid => kid.Seat is SnapPegForBuildingSystem && CanTouch(kid)) is { } kid)
            Drag(kid, onto: Target.OnScreen(.6f, .12f));
        else TakeOff();
    }

    /// <summary>Removes something from the castle: the highest touchable brick or, if there is none, a child or a loose brick.</summary>
    void TakeOff()
    {
        var removableBricks = FindAll<Brick>().Where(brick => brick.IsDraggable && brick.IsAttached && CanTouch(brick));
        var highestBrick = removableBricks.MaxBy(static brick => brick.Transform.Position.Y);
        var seatedKid = FindAll<SandcastleKid>().Find(kid => kid.Seat is not null && CanTouch(kid));
        if (highestBrick is not null) Drag(highestBrick, onto: Target.OnScreen(.6f, .1f));
        else if (seatedKid is not null) Drag(seatedKid, onto: Target.OnScreen(.6f, .15f));
        else if (FindLooseBricks() is [var looseBrick, ..]) Drag(looseBrick, onto: Target.OnScreen(PickRandom(.2f, .9f), .3f));
        Wait(.4f);
    }

    /// <summary>Taps a component. If a child covers it, drags the child away instead.</summary>
    void TapOrClear(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else if (ObjectInFrontOf(component)?.Get<Human>() is { } kid) Drag(kid, onto: Target.OnScreen(PickRandom(.3f, .6f), .12f));
        Wait(.4f);
    }
}
