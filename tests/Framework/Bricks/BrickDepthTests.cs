using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the depth of a dragged brick, which must pass in front of a wall and two people, Ann and Ben.</summary>
public sealed class BrickDepthTests
{
    // Z coordinates of the wall, of Ann and Ben, and of the plane in front of them all.
    const float WallZ = 0;
    const float AnnsZ = -1;
    const float BensZ = -2;
    const float FrontZ = -3;

    const float BesideWall = 4;

    readonly BrickTestScene yard = new();
    readonly HumanBrick ann = TestPeople.Add("Ann", new(1, FirstRow, AnnsZ));
    readonly HumanBrick ben = TestPeople.Add("Ben", new(2, FirstRow, BensZ));
    readonly KiroBrick brick;
    readonly TestFinger finger;

    public BrickDepthTests()
    {
        yard.Building.humanBricks = [ann, ben];
        yard.Building.BackupDraggingPlane = new(-Vector3.UnitZ, FrontZ);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"Wall {i}", SecondColumn, FirstRow + i, width: 3);
        brick = BrickTestScene.AddBrick("Brick", BesideWall, FloorY);
        finger = yard.DragAndHold(brick, BesideWall, -1.5f);
    }

    [Fact]
    public void Brick_beside_the_wall_stays_at_its_depth() => Assert.Equal(WallZ, DragAndGetDepth(BesideWall));

    [Fact]
    public void Brick_moves_in_front_of_the_wall() => Assert.Equal(AnnsZ, DragAndGetDepth(-1));

    [Fact]
    public void Brick_moves_in_front_of_a_person_before_the_wall()
    {
        PutInFrontOfWall(ann);

        Assert.Equal(BensZ, DragAndGetDepth(ThirdColumn));
    }

    [Fact]
    public void Brick_moves_to_the_last_plane_if_people_stand_at_all_other_depths()
    {
        PutInFrontOfWall(ann);
        PutInFrontOfWall(ben);

        Assert.Equal(FrontZ, DragAndGetDepth(ThirdColumn + .1f));
    }

    [Fact]
    public void Brick_returns_to_the_depth_of_the_wall_beside_it()
    {
        PutInFrontOfWall(ann);
        PutInFrontOfWall(ben);
        DragAndGetDepth(ThirdColumn);

        Assert.Equal(WallZ, DragAndGetDepth(BesideWall));
    }

    [Fact]
    public void Brick_moves_to_the_depth_of_loose_bricks_if_the_building_has_one()
    {
        const float LooseZ = -2.5f;
        yard.Building.looseDepth = LooseZ;

        Assert.Equal(LooseZ, DragAndGetDepth(SecondColumn), 1e-3f);
    }

    static void PutInFrontOfWall(HumanBrick person) =>
        person.Transform.Position = new(ThirdColumn, -1.5f, person.Transform.Position.Z);

    float DragAndGetDepth(float x)
    {
        finger.MoveTo(PixelAt(x, -1), seconds: .1f).Wait(.1f);
        return brick.Transform.Position.Z;
    }
}
