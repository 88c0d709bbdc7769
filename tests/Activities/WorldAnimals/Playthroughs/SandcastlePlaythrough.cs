namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the sandcastle: builds with three bricks from the bucket, puts a kid on them, takes a brick off, and taps the
/// toucan.
/// </summary>
sealed class SandcastlePlaythrough() : Playthrough("WorldAnimals/Sandcastle")
{
    const int BricksToBuild = 3;

    /// <summary>Number of failed searches for a fitting brick before the playthrough makes room on the castle.</summary>
    const int SearchesBeforeClearing = 6;

    CastleSpace space = null!;
    int failedSearches;

    int BuiltCount => FindAll<Brick>().Count(static brick => brick.IsAttached && brick is not ImmovableBrick);

    protected override void Play()
    {
        space = new(Require<ImmovableBrick>());
        BuildCastle();
        PutKidOnCastle();
        TakeBrickOff();
        MakeToucanFly();
    }

    void BuildCastle()
    {
        // The castle may be full from an earlier playthrough.
        RepeatUntil("there is room to build", () => BuiltCount < BricksToBuild, TakeSomethingOff);
        int goal = BuiltCount + BricksToBuild;
        RepeatUntil("three bricks are built in", () => BuiltCount >= goal, AddNextBrick, timeout: 300);
        WaitForReward("the castle grows", () => BuiltCount >= goal);
    }

    void AddNextBrick()
    {
        // A brick is easier to touch once it has landed.
        if (FindAll<Brick>().Exists(IsFlying))
        {
            Wait(.2f);
            return;
        }
        if (space.FindFittingBrick(FindLooseBricks()) is var (brick, position))
        {
            failedSearches = 0;
            var grip = Vector3.Zero;
            Drag(brick, onto: Target.Point(GetFingerPosition, "the castle"));

            Vector3 GetFingerPosition()
            {
                // A brick that has snapped to a peg does not follow the finger.
                if (brick.GetClosestPegAndHole() is null) grip = GetGrip(brick);
                return position + grip;
            }
        }
        else GetAnotherBrick();
        Wait(.6f);
    }

    /// <summary>
    /// Returns the offset from a brick to the finger that holds it. The finger holds the brick by a corner if a kid covers the rest.
    /// </summary>
    static Vector3 GetGrip(Brick brick)
    {
        var position = brick.Transform.Position;
        var pointer = Pointers.Fingers.FirstOrDefault(finger => finger.IsDown && finger.Dragged == brick.Object);
        if (pointer is null || DragPlane.CreateThrough(position).GetPointUnder(pointer, Camera.Main) is not { } point) return default;
        return point - position;
    }

    /// <summary>Taps the bucket to get another brick. If several bricks in a row did not fit, makes room on the castle instead.</summary>
    void GetAnotherBrick()
    {
        failedSearches++;
        if (failedSearches % SearchesBeforeClearing == 0) MakeRoom();
        else Tap(Require<BucketBrickSpawner>());
    }

    void MakeRoom()
    {
        if (FindAll<SandcastleKid>().Find(kid => IsOnCastle(kid) && CanTouch(kid)) is { } kid) Drag(kid, onto: Target.OnScreen(.6f, .12f));
        else TakeSomethingOff();
    }

    void PutKidOnCastle()
    {
        RepeatUntil("a child is on the sand", () => FindAll<SandcastleKid>().Exists(static kid => kid.Seat is null), TakeKidOff);
        var kid = Require<SandcastleKid>(static kid => kid.Seat is null);
        RepeatUntil("it stands on the castle", () => IsOnCastle(kid), () =>
        {
            var freePeg = kid.snapPegs.Find(static peg => peg is SnapPegForBuildingSystem { IsAvailable: true, AttachedItem: null });
            if (freePeg is null) TakeSomethingOff();
            else if (CanTouch(kid)) Drag(kid, onto: freePeg);
            else TapOrClear(kid);
            Wait(.3f);
        });
        TakeScreenshot("A child stands on it");
        RepeatUntil("it waves", () => kid.IsWaving() || kid.IsHappy, () => Tap(kid));
    }

    void TakeBrickOff()
    {
        // The castle may be empty after making room for the child.
        RepeatUntil("a brick is built in", () => BuiltCount > 0, AddNextBrick);
        int initialCount = BuiltCount;
        RepeatUntil("a brick is taken off", () => BuiltCount < initialCount, TakeSomethingOff);
        WaitForReward("it can be taken apart", () => BuiltCount < initialCount);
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

    static bool IsFlying(Brick brick) => brick.Get<PhysicsBody>() is { IsDynamic: true } body && body.Velocity.Length() > 1;

    static bool IsOnCastle(SandcastleKid kid) => kid.Seat is SnapPegForBuildingSystem;

    List<Brick> FindLooseBricks() =>
        FindAll<Brick>().FindAll(brick => brick is { IsAttached: false, IsDraggable: true } && CanTouch(brick));

    /// <summary>Drags a seated kid onto the sand. If none can be touched, takes something else off the castle instead.</summary>
    void TakeKidOff()
    {
        if (FindSeatedKid() is { } kid) Drag(kid, onto: Target.OnScreen(.6f, .15f));
        else TakeSomethingOff();
    }

    SandcastleKid? FindSeatedKid() => FindAll<SandcastleKid>().Find(kid => kid.Seat is not null && CanTouch(kid));

    /// <summary>Removes the highest touchable brick from the castle. If there is none, removes a seated kid or a loose brick.</summary>
    void TakeSomethingOff()
    {
        var removableBricks = FindAll<Brick>().Where(brick => brick.IsDraggable && brick.IsAttached && CanTouch(brick));
        var highestBrick = removableBricks.MaxBy(static brick => brick.Transform.Position.Y);
        if (highestBrick is not null) Drag(highestBrick, onto: Target.OnScreen(.6f, .1f));
        else if (FindSeatedKid() is { } seatedKid) Drag(seatedKid, onto: Target.OnScreen(.6f, .15f));
        else if (FindLooseBricks() is [var looseBrick, ..]) Drag(looseBrick, onto: Target.OnScreen(PickRandom(.2f, .9f), .3f));
        Wait(.4f);
    }

    /// <summary>Taps a component. If a kid covers it, drags the kid aside instead.</summary>
    void TapOrClear(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else if (ObjectInFrontOf(component)?.Get<Human>() is { } kid) Drag(kid, onto: Target.OnScreen(PickRandom(.3f, .6f), .12f));
        Wait(.4f);
    }
}
