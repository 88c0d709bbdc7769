using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BrickSnappingTests
{
    readonly BrickTestScene yard = new();

    PlaySession Play => yard.Play;

    [Fact]
    public void Dragged_brick_hovers_beside_a_peg_and_snaps_when_it_is_above()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);

        // The x coordinates of the pegs are .5 and 1.5.
        yard.DragAndHold(brick, 2.1f, -1.9f, seconds: .3f);
        Play.Wait(Time.FrameSeconds);
        Assert.InRange(brick.Transform.Position.Y, -2, -1.4f);
        Assert.False(brick.IsClicked);

        Play.Wait(.6f);
        Assert.Equal(new(FourthColumn, FirstRow, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
    }

    [Theory]
    [InlineData(SecondColumn, SecondRow, SecondRow)]
    // Here, the brick is on the floor beside the base.
    [InlineData(FourthColumn + .7f, FirstRow, RestingY)]
    public void Brick_held_by_its_top_snaps_to_the_pegs_under_the_finger_unless_it_is_on_the_floor(float x, float pegY, float expectedY)
    {
        yard.AddToBuilding("Storey", -1, FirstRow, width: 2);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);

        var finger = Play.Touch(4, FloorY + .95f).MoveTo(PixelAt(x, pegY - .1f), seconds: .5f).Wait(.5f);
        Assert.False(brick.IsClicked);

        finger.Lift().Wait(2);
        Assert.Equal(expectedY, brick.Transform.Position.Y, .05f);
    }

    [Fact]
    public void Brick_dropped_in_front_of_another_one_goes_on_top_of_it()
    {
        const float GripHeight = .1f;
        yard.AddToBuilding("Storey", 0, FirstRow, width: 4);
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);

        Play.Touch(4, FloorY + GripHeight).MoveTo(PixelAt(FourthColumn, FirstRow + .1f + GripHeight)).Lift();

        Assert.Equal(new(FourthColumn, SecondRow, 0), brick.Transform.Position);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(-.8f, false)]
    // The player moves the brick along the building.
    [InlineData(-2, true)]
    public void Brick_that_is_pulled_off_the_building_only_goes_to_pegs_that_the_drag_has_brought_it_closer_to(float x, bool isBuiltIn)
    {
        const float GripHeight = .1f;
        yard.AddToBuilding("Storey", 0, FirstRow, width: 4);
        var brick = yard.AddToBuilding("Top", FourthColumn, SecondRow);

        Play.Touch(FourthColumn, SecondRow + GripHeight).MoveTo(PixelAt(FourthColumn + x, FirstRow - .1f + GripHeight)).Lift();

        Assert.Equal(isBuiltIn, brick.IsClicked);
    }

    [Fact]
    public void Building_makes_a_sound_when_a_brick_snaps_and_when_it_is_lifted()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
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
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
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
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.DragAndHold(brick, 1.9f, -1.7f, seconds: .1f).Lift();
        Assert.Equal(new(FourthColumn, FirstRow, 0), brick.Transform.Position);
        Assert.True(brick.IsClicked);
        Assert.False(brick.Rigidbody!.IsDynamic);
        Assert.Equal(["Base", "Brick"], yard.AnchoredNames);

        // A tap does not move the brick.
        Play.Tap("Brick").Wait(1);
        Assert.Equal(new(FourthColumn, FirstRow, 0), brick.Transform.Position);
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
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY, width);
        Play.Wait(Time.FrameSeconds);
        var pair = brick.GetSnappingPegAndHolePair(new(x, y, 0));
        Assert.Equal(expectedX, pair?.SnapPosition.X);
    }

    [Fact]
    public void Snap_position_needs_room_for_the_brick_and_for_lifting_it_off()
    {
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.AddToBuilding("Pillar", FirstColumn, FirstRow);
        yard.AddToBuilding("Second", FirstColumn, SecondRow);
        // The roof leaves space for one brick and a small gap above it.
        var roof = yard.AddToBuilding("Roof", SecondColumn, ThirdRow, width: 3);

        Play.Wait(Time.FrameSeconds);
        Assert.Equal(new(SecondColumn, FirstRow, 0), brick.GetSnappingPegAndHolePair(new(SecondColumn, FirstRow, 0))?.SnapPosition);

        roof.Transform.Position -= new Vector3(0, .9f, 0);
        Assert.Null(brick.GetSnappingPegAndHolePair(new(SecondColumn, FirstRow, 0)));
        Assert.Equal(new(FourthColumn, FirstRow, 0), brick.GetSnappingPegAndHolePair(new(1.4f, -2, 0))?.SnapPosition);
    }

    static SoundClip CreateLongClip(string name) => new(name, Audio.Silence(5));
}
