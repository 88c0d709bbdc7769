using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Base class for tests at the sandcastle, with helpers that wait for bricks and put them on pegs.</summary>
public abstract class SandcastleFixture
{
    /// <summary>Height above a brick's origin at which the player touches the brick, in units.</summary>
    protected const float GrabHeight = .5f;

    protected readonly PlaySession play = Open("Sandcastle");

    protected static BucketBrickSpawner Bucket => Scenes.FindAll<BucketBrickSpawner>()[0];

    protected static ImmovableBrick Castle => Scenes.FindAll<ImmovableBrick>()[0];

    protected static Peg FirstFreePeg => Castle.AllPegs.Find(static peg => !peg.IsOccupied)!;

    protected static Peg LastFreePeg => Castle.AllPegs.FindLast(static peg => !peg.IsOccupied)!;

    protected static List<Brick> LooseBricks() => [.. Scenes.FindAll<Brick>().Where(static brick => !brick.IsAttached)];

    /// <summary>Creates a brick from one of the bucket's prefabs.</summary>
    protected static Brick SpawnBrick(Index prefab) => BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[prefab]);

    /// <summary>Waits until exactly one loose brick lies on the sand, and returns it.</summary>
    protected Brick WaitForBrick()
    {
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(1);
        return LooseBricks()[0];
    }

    /// <summary>Waits until the boy has placed his brick on his building, then drags the brick over the castle and drops it.</summary>
    protected KiroBrick DropBoysBrickOverCastle()
    {
        var brick = Scenes.FindAll<InvitationPlayBlock>()[0].lockedBrick;
        play.WaitUntil(() => brick.Require<ModelRenderer>().IsEnabled).Wait(3);
        play.Touch(brick.Transform.Position.Add(x: .15f, y: .6f)).MoveTo(Screen.Size / 2).Lift();
        return brick;
    }

    /// <summary>Moves a brick so that one of its holes is on a peg, without connecting them.</summary>
    protected static void PutHoleOnPeg(Hole hole, Peg peg)
    {
        var brick = hole.RequireInParents<Brick>().Transform;
        brick.Position = peg.Transform.Position - (hole.Transform.Position - brick.Position);
    }

    /// <summary>Briefly presses a brick, which connects it to the pegs below it.</summary>
    protected void PressBriefly(Brick brick) => play.Touch(brick.Transform.Position.Add(y: GrabHeight)).Wait(.1f).Lift();
}
