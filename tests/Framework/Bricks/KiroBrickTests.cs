using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class KiroBrickTests
{
    /// <summary>Y coordinate of a brick that rests on the floor, in units. The collider is slightly smaller than the brick.</summary>
    const float OnFloor = -3.02f;

    readonly BrickTestScene yard = new();

    PlaySession Play => yard.Play;

    static SoundClip CreateLongClip(string name) => new(name, Audio.Silence(5));

    [Fact]
    public void Stack_can_be_taken_apart_only_from_the_top()
    {
        var low = yard.AddToBuilding("Low", .5f, -2);
        var middle = yard.AddToBuilding("Middle", .5f, -1);
        var top = yard.AddToBuilding("Top", .5f, 0);
        foreach (var covered in new[] { low, middle })
        {
            yard.DragAndHold(covered, -3, 0).Lift();
            Assert.True(covered.IsClicked);
            Assert.False(covered.IsDragged);
        }
        float x = -5;
        foreach (var brick in new[] { top, middle, low })
        {
            yard.DragAndHold(brick, x, -3).Wait(.1f).Lift();
            Assert.False(brick.IsClicked);
            Assert.False(brick.IsDragged);
            x += 1.2f;
        }

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Equal(["Top", "Middle", "Low"], yard.LooseNames);
    }

    [Fact]
    public void Ball_that_leaves_a_lifted_brick_does_not_fall_through_the_floor()
    {
        var seat = yard.AddToBuilding("Seat", .5f, -2);
        var ball = AddBox("Ball", .5f, parent: seat.Transform).Add<PhysicsBody>(static ball => ball.IsDynamic = false);
        ball.Transform.LocalScale = new(.3f);

        yard.DragAndHold(seat, -3, 0);
        ball.Transform.SetParent(newParent: null, keepWorld: true);
        ball.Transform.Position = new(2, 0, 0);
        ball.IsDynamic = true;
        Play.Wait(2);

        Assert.InRange(ball.Transform.Position.Y, OnFloor - 1, 0);
    }

    [Fact]
    public void Tap_sound_also_plays_on_a_covered_brick()
    {
        var low = yard.AddToBuilding("Low", .5f, -2);
        var top = yard.AddToBuilding("Top", .5f, -1);

        foreach (var brick in new[] { top, low })
        {
            var finger = Play.Wait(.1f).Touch(brick.Name);
            Assert.True(Sound.IsPlaying("brick_tap", brick.Transform));
            finger.Lift();
        }
    }

    [Fact]
    public void Dragged_brick_hovers_beside_a_peg_and_snaps_when_it_is_above()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);

        // The x coordinates of the pegs are .5 and 1.5.
        yard.DragAndHold(brick, 2.1f, -1.9f, seconds: .3f);
        Play.Wait(Time.FrameSeconds);
        Assert.InRange(brick.Transform.Position.Y, -2, -1.4f);
        Assert.False(brick.IsClicked);

        Play.Wait(.6f);
        Assert.Equal(new(1.5f, -2, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
    }

    [Fact]
    public void Building_makes_a_sound_when_a_brick_snaps_and_when_it_is_lifted()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        var source = new SceneObject(name: "Clicks").Add<SoundSource>();
        yard.Building.aSource = source;
        yard.Building.clickAudioClip = CreateLongClip("click");
        var finger = yard.DragAndHold(brick, 1.5f, -1.9f, seconds: .3f);
        Play.Wait(.6f);
        Assert.True(source.IsPlaying);

        source.Stop();
        yard.Building.clickAudioClip = null;
        yard.Building.unclickAudioClip = CreateLongClip("unclick");
        finger.MoveTo(PixelAt(1.5f, 2), seconds: .1f).Wait(.1f);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Snapped_brick_can_be_dragged_to_the_next_peg_and_into_the_air()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        var finger = yard.DragAndHold(brick, 2.1f, -1.9f, seconds: .3f);
        finger.Wait(.7f).MoveTo(PixelAt(.6f, -1.5f), seconds: .1f);
        Assert.False(brick.IsClicked);

        Play.Wait(.6f);
        Assert.True(brick.IsClicked);

        finger.MoveTo(PixelAt(.6f, 2), seconds: .1f).Wait(.1f);
        Assert.False(brick.IsClicked);
        Assert.Equal(.6f, brick.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Brick_that_is_released_while_it_hovers_lands_on_the_peg()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.DragAndHold(brick, 1.9f, -1.7f, seconds: .1f).Lift();
        Assert.Equal(new(1.5f, -2, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
        Assert.False(brick.Rigidbody!.IsDynamic);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);

        // A tap does not move the brick.
        Play.Tap("Brick").Wait(1);
        Assert.Equal(new(1.5f, -2, 0), brick.Transform.Position);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
    }

    [Theory]
    // Two pegs are equally close, so the first hole and the first peg are chosen.
    [InlineData(2, 0, -1.5f, 0f)]
    [InlineData(1, 0, -1.9f, -.5f)]
    // Bricks snap within 72 pixels, which are .72 units.
    [InlineData(1, 2.23f, -2, null)]
    [InlineData(1, 2.21f, -2, 1.5f)]
    public void Brick_snaps_to_the_nearest_peg_on_the_screen(int width, float x, float y, float? expectedX)
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3, width);
        Play.Wait(Time.FrameSeconds);
        var pair = brick.GetSnappingPegAndHolePair(new(x, y, 0));
        Assert.Equal(expectedX, pair?.SnapPosition.X);
    }

    [Fact]
    public void Snap_position_needs_room_for_the_brick_and_for_lifting_it_off()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.AddToBuilding("Pillar", -1.5f, -2);
        yard.AddToBuilding("Second", -1.5f, -1);
        // The roof leaves space for one brick and a small gap above it.
        var roof = yard.AddToBuilding("Roof", -.5f, 0, width: 3);

        Play.Wait(Time.FrameSeconds);
        Assert.Equal(new(-.5f, -2, 0), brick.GetSnappingPegAndHolePair(new(-.5f, -2, 0))?.SnapPosition);

        roof.Transform.Position -= new Vector3(0, .9f, 0);
        Assert.Null(brick.GetSnappingPegAndHolePair(new(-.5f, -2, 0)));
        Assert.Equal(new(1.5f, -2, 0), brick.GetSnappingPegAndHolePair(new(1.4f, -2, 0))?.SnapPosition);
    }

    [Fact]
    public void Released_brick_flies_on_falls_and_comes_to_rest()
    {
        var brick = BrickTestScene.AddBrick("Brick", -5, -3);
        var finger = yard.DragAndHold(brick, -5, 1, seconds: .3f);
        finger.MoveTo(PixelAt(-4.5f, 1.5f), seconds: .25f);
        Pointers.Release(finger.PointerId);
        Play.Wait(Time.FrameSeconds);
        Assert.Equal(.85f * 2, brick.Rigidbody!.Velocity.X, .1f);

        Play.Wait(3);
        Assert.Equal(OnFloor, brick.Transform.Position.Y, .02f);
        Assert.True(brick.Rigidbody.IsAsleep);

        // A brick that was held still falls straight down.
        float x = brick.Transform.Position.X;
        finger = yard.DragAndHold(brick, x, 0, seconds: .2f);
        finger.Wait(.3f).Lift().Wait(.2f);
        Assert.Equal(x, brick.Transform.Position.X, .01f);
        Assert.Equal(["Brick"], yard.LooseNames);
    }

    [Fact]
    public void Brick_that_falls_onto_free_pegs_joins_the_building()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.DragAndHold(brick, .6f, 1).Wait(.2f).Lift();
        Assert.Equal(["Brick"], yard.LooseNames);

        Play.Wait(3);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
        Assert.Equal(new(.5f, -2, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
    }

    [Fact]
    public void Brick_that_leaves_its_pegs_is_no_faster_than_the_finger()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        var finger = yard.DragAndHold(brick, 1.5f, -1.9f);
        finger.Wait(1).MoveTo(PixelAt(-1.5f, -1.4f), seconds: 2).Wait(.5f).MoveTo(PixelAt(-1.5f, 1), seconds: .4f);
        Pointers.Release(finger.PointerId);
        Play.Wait(Time.FrameSeconds);
        Assert.InRange(brick.Rigidbody!.Velocity.Length(), 1, 8);
    }

    [Fact]
    public void Loose_brick_hops_aside_when_another_brick_snaps_to_its_place()
    {
        var lying = BrickTestScene.AddBrick("Lying", .6f, 1);
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.Building.LooseBricks.Add(lying);
        lying.Get<PhysicsBody>()!.IsDynamic = true;
        Play.Wait(2);
        yard.DragAndHold(brick, .5f, -1.9f).Wait(.5f).Lift();
        float maxHeight = float.MinValue;
        Play.WaitUntil(() =>
        {
            maxHeight = MathF.Max(maxHeight, lying.Transform.Position.Y);
            return maxHeight > -1.5f && lying.Rigidbody!.IsAsleep;
        });

        Assert.InRange(maxHeight, -1.5f, 1);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);
    }

    [Fact]
    public void Loose_bricks_are_removed_outside_the_view_but_the_building_stays()
    {
        var loose = BrickTestScene.AddBrick("Loose", 4, -3);
        var standing = yard.AddToBuilding("Standing", .5f, -2);
        yard.Building.LooseBricks.Add(loose);

        Play.Wait(.1f);
        loose.Transform.Position = standing.Transform.Position = new(30, 0, 0);
        Play.Wait(.1f);
        Assert.False(loose.IsAlive());
        Assert.True(standing.IsAlive());
        Assert.Empty(yard.LooseNames);

        // This also applies to a brick that was never visible.
        var flung = BrickTestScene.AddBrick("Flung", 200, 0);
        yard.Building.LooseBricks.Add(flung);
        flung.Get<PhysicsBody>()!.IsDynamic = true;
        Play.Wait(4);
        Assert.False(flung.IsAlive());
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Carried_brick_falls_when_the_app_loses_the_focus_or_drags_are_cancelled()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.DragAndHold(brick, 4, 1);
        World.SetFocus(false);
        Assert.False(brick.IsDragged);
        Assert.True(brick.Rigidbody!.IsDynamic);

        World.SetFocus(true);
        Play.Wait(2);
        Assert.Equal(OnFloor, brick.Transform.Position.Y, .02f);

        var finger = yard.DragAndHold(brick, -4, 1);
        Play.Wait(.1f);
        yard.Building.ForcePointerUpForAll();
        finger.MoveTo(PixelAt(0, 2), seconds: .1f).Lift().Wait(2);
        Assert.Equal(-4, brick.Transform.Position.X, .1f);
        Assert.Equal(["Brick"], yard.LooseNames);
    }

    [Fact]
    public void Brick_that_becomes_untouchable_stays_where_it_is_released()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        var finger = yard.DragAndHold(brick, 4, 1);
        brick.Interactable = false;
        finger.MoveTo(PixelAt(0, 1)).Lift();
        Assert.False(brick.IsDragged);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-4f);

        yard.DragAndHold(brick, 2, 2).Lift();
        Assert.Equal(1, brick.Transform.Position.Y, 1e-4f);
    }

    [Fact]
    public void Dragged_brick_moves_in_front_of_the_building_and_the_figures()
    {
        var people = new[] { "Ann", "Ben" }.Select((name, i) =>
        {
            var sceneObject = new SceneObject(name);
            sceneObject.Transform.Position = new(1 + i, -2, -1 - i);
            return sceneObject.Add<HumanBrick>(person => person.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: 1));
        }).ToArray();
        yard.Building.humanBricks = people;
        yard.Building.BackupDraggingPlane = new(-Vector3.UnitZ, -3);
        for (int y = -2; y < 2; y++) yard.AddToBuilding($"Wall {y}", -.5f, y, width: 3);
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);

        var finger = yard.DragAndHold(brick, 4, -1.5f);

        float DepthAt(float x)
        {
            finger.MoveTo(PixelAt(x, -1), seconds: .1f).Wait(.1f);
            return brick.Transform.Position.Z;
        }

        Assert.Equal(0, DepthAt(4));
        Assert.Equal(-1, DepthAt(-1));

        people[0].Transform.Position = new(.5f, -1.5f, -1);
        Assert.Equal(-2, DepthAt(.5f));

        people[1].Transform.Position = new(.5f, -1.5f, -2);
        Assert.Equal(-3, DepthAt(.6f));
        Assert.Equal(0, DepthAt(4));
    }
}
