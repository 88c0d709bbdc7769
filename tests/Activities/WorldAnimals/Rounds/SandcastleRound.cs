using Mobbi;
using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

/// <summary>Builds three bricks out of the bucket, stands a child on them, takes one off again, and says hello to the toucan.</summary>
sealed class SandcastleRound() : Round("WorldAnimals/Sandcastle")
{
    /// <summary>After so many bricks that fit nowhere, somebody or something is in the way.</summary>
    const int MaxFailedBricks = 6;

    ImmovableBrick castle = null!;
    int failedBricks;

    int BuiltCount => All<Brick>().Count(static brick => brick.IsAttached && brick is not ImmovableBrick);

    protected override void Play()
    {
        castle = Require<ImmovableBrick>();
        // Whoever comes late finds a full castle.
        Until("there is room to build", () => BuiltCount < 3, TakeOff);
        int goal = BuiltCount + 3;
        Until("three bricks are built in", () => BuiltCount >= goal, Build, atMost: 300);
        Reward("the castle grows", () => BuiltCount >= goal);

        Until("a child is on the sand", () => All<SandcastleKid>().Exists(static one => one.Seat is null), TakeOff);
        var kid = Require<SandcastleKid>(static one => one.Seat is null);
        Until("it stands on the castle", () => kid.Seat is SnapPegForBuildingSystem, () =>
        {
            if (kid.snapPegs.Find(static spot => spot is SnapPegForBuildingSystem { IsAvailable: true, AttachedItem: null })
                is not { } free) TakeOff();
            else if (CanTouch(kid)) Drag(kid, onto: free);
            else Uncover(kid);
            Wait(.3f);
        });
        Show("A child stands on it");
        Until("it waves", () => kid.IsWaving() || kid.IsHappy, () => Tap(kid));
        Until("a brick is taken off", () => BuiltCount < goal, TakeOff);
        Reward("it can be taken apart", () => BuiltCount < goal);

        var toucan = Require<CameoBird>();
        Until("the toucan flies", () => toucan.IsVisible && toucan.State != CameoBird.BirdState.Perched, () =>
        {
            // It stays away for as long as somebody sits on its perch.
            if (toucan.treePegScriptRef.AttachedItem is Human sitter && CanTouch(sitter)) Drag(sitter, onto: Target.InPicture(.6f, .12f));
            else Uncover(toucan);
        });
        Show("The toucan flies up");
        Wait(1);
        if (CanTouch(toucan)) Tap(toucan);
    }

    void Build()
    {
        // It is easier to take once it has landed.
        if (All<Brick>().Exists(static brick => brick.Get<PhysicsBody>() is { IsDynamic: true } body && body.Velocity.Length() > 1))
        {
            Wait(.2f);
            return;
        }
        var bucket = Require<BucketBrickSpawner>();
        var loose = All<Brick>()
            .Find(brick => brick is { IsAttached: false, IsDraggable: true } && CanTouch(brick) && FreeSpot(brick) is not null);
        if (loose is null)
        {
            if (++failedBricks % MaxFailedBricks == 0) MakeRoom();
            else Tap(bucket);
        }
        else if (FreeSpot(loose) is { } position)
        {
            failedBricks = 0;
            Drag(loose, onto: Target.Point(() => position, "the castle"));
        }
        Wait(.6f);
    }

    /// <summary>Where the brick's middle would be, if it stood on free pegs as low as possible.</summary>
    Vector3? FreeSpot(Brick brick)
    {
        // Leaning on something, it is set upright as soon as it is taken.
        var hole = Vector3.Transform(brick.holes[0].Transform.Position - brick.Transform.Position,
            Quaternion.Inverse(brick.Transform.Rotation));
        foreach (var peg in castle.AllPegs.Where(static peg => !peg.IsOccupied).OrderBy(static peg => peg.Transform.Position.Y))
            if (peg.Transform.Position - hole is var position && position.Y < 4 && brick.IsFreeAt(position)) return position.Add(y: .45f);
        return null;
    }

    void MakeRoom()
    {
        if (All<SandcastleKid>().Find(kid => kid.Seat is SnapPegForBuildingSystem && CanTouch(kid)) is { } kid)
            Drag(kid, onto: Target.InPicture(.6f, .12f));
        else TakeOff();
    }

    void TakeOff()
    {
        var top = All<Brick>().Where(brick => brick.IsDraggable && brick.IsAttached && CanTouch(brick))
            .MaxBy(static brick => brick.Transform.Position.Y);
        if (top is not null) Drag(top, onto: Target.InPicture(.6f, .1f));
        else if (All<SandcastleKid>().Find(kid => kid.Seat is not null && CanTouch(kid)) is { } kid)
            Drag(kid, onto: Target.InPicture(.6f, .15f));
        else if (All<Brick>().Find(brick => brick is { IsAttached: false, IsDraggable: true } && CanTouch(brick)) is { } before)
            Drag(before, onto: Target.InPicture(AnyOf(.2f, .9f), .3f));
        Wait(.4f);
    }

    void Uncover(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else if (InTheWayOf(component)?.Get<Human>() is { } kid) Drag(kid, onto: Target.InPicture(AnyOf(.3f, .6f), .12f));
        Wait(.4f);
    }
}
