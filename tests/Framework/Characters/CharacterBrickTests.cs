using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class CharacterBrickTests
{
    readonly BrickTestScene yard;
    readonly KiroBrick brick;
    readonly BaseSnapPeg seat;

    public CharacterBrickTests()
    {
        yard = new(building => building.humanBricks = [AddPerson<HumanBrick>("Ann", -4)]);
        brick = BrickTestScene.AddBrick("Brick", 1, FirstRow);
        seat = TestPeople.AddSeat(brick);
        yard.Play.Wait(Time.FrameSeconds);
        brick.BrickInvitationLocked(brick);
    }

    HumanBrick Ann => yard.Play.Find<HumanBrick>("Ann");

    [Fact]
    public void Seated_character_belongs_to_the_building_until_it_is_taken_off()
    {
        // Covers a seat that was added to the building after the character.
        DragToSeat("Ann");
        Assert.Equal([Ann], yard.Building.AnchoredHumanBricks);
        Assert.Equal(seat.Transform.Position, Ann.Transform.Position);
        Assert.False(seat.IsAvailable);

        yard.Play.Drag("Ann", new Vector3(-3, -2.5f, 0)).Wait(.1f);
        Assert.Empty(yard.Building.AnchoredHumanBricks);
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Outline_of_a_seated_character_is_closed()
    {
        DragToSeat("Ann");

        Assert.Equal(5, Ann.OutlineWorld.Length);
        Assert.Equal(Ann.OutlineWorld[0], Ann.OutlineWorld[4]);
    }

    [Fact]
    public void Character_hops_off_to_the_floor_in_front()
    {
        DragToSeat("Ann");
        Ann.JumpOff();
        Assert.Empty(yard.Building.AnchoredHumanBricks);

        yard.Play.Wait(.25f);
        // Halfway, the hop is one unit above the straight line.
        float heightHalfwayThroughHop = (seat.Transform.Position.Y + FloorY) / 2 + 1;
        Assert.Equal(heightHalfwayThroughHop, Ann.Transform.Position.Y, .1f);

        yard.Play.Wait(.3f);
        Assert.Equal(new Vector3(1, FloorY, -1), Ann.Transform.Position);
        Assert.Equal(180, Ann.YawOf().Rounded());
        Assert.True(Ann.IsWaving());
    }

    [Fact]
    public void Character_can_be_caught_while_it_hops_off()
    {
        Ann.Transform.Position = new(-2, -1, 0);
        Ann.JumpOff();
        yard.Play.Touch("Ann").MoveTo(Pointers.Fingers[0].Position + new Vector2(0, 200)).Wait(1);
        Assert.True(Ann.Transform.Position.Y > 0);
    }

    [Fact]
    public void Tapped_character_waves_or_laughs_and_ignores_further_taps_meanwhile()
    {
        int waves = 0;
        int laughs = 0;

        for (int i = 0; i < 40; i++)
        {
            yard.Play.Tap("Ann").Wait(.1f);
            if (Ann.IsWaving()) waves++;
            else if (Ann.animator!.IsInState("Tickle")) laughs++;
            yard.Play.Tap("Ann").Wait(.1f);
            Assert.Equal(i + 1, waves + laughs);
            yard.Play.Wait(1.8f);
        }

        Assert.InRange(waves, 12, 30);
    }

    [Fact]
    public void Animal_moves_with_the_brick_that_it_stands_on_until_it_is_taken_off()
    {
        seat.IsMountPegForHuman = true;
        var cat = TestCharacters.Add<AnimalBrick>("Cat", -1, FloorY, cat =>
        {
            cat.polygonCollider2d = BrickTestScene.AddOutline(cat.Object, width: .8f);
            cat.floorLevel = FloorY;
        });

        DragToSeat("Cat");
        Assert.Equal([cat], yard.Building.AnchoredAnimalBricks);
        Assert.Same(seat.Transform, cat.Transform.Parent);

        yard.Play.Drag("Cat", new Vector3(-2, -2.8f, 0)).Wait(.1f);
        Assert.Empty(yard.Building.AnchoredAnimalBricks);
        Assert.Null(cat.Transform.Parent);
    }

    [Fact]
    public void Outline_character_never_sits_down()
    {
        var shape = AddPerson<OutlineHumanBrick>("Shape", -1);
        DragToSeat("Shape");
        Assert.Null(shape.SnapPeg);
        Assert.Equal(5, shape.OutlineWorld.Length);
    }

    static T AddPerson<T>(string name, float x) where T : HumanBrick, new() => TestCharacters.Add<T>(name, x, FloorY, person =>
    {
        person.PolygonCollider2d = BrickTestScene.AddOutline(person.Object, width: .8f);
        person.floorLevel = FloorY;
        person.zPos = -1;
    });

    void DragToSeat(string name) => yard.Play.Drag(name, seat.Transform.Position + new Vector3(0, .5f, 0), holdSeconds: .5f).Wait(.1f);
}
