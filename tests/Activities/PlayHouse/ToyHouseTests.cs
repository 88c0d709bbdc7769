namespace Mobbi.PlayHouse.Tests;

public sealed class ToyHouseTests
{
    /// <summary>X coordinate of the knob on the door of the toy house.</summary>
    const float KnobX = 1.32f;

    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    /// <summary>Test cases: a drag all the way to the hinge, and a tap during which the finger slips.</summary>
    [Theory]
    [InlineData(KnobX)]
    [InlineData(.15f)]
    public void The_toy_house_opens_when_its_knob_is_pulled(float distance)
    {
        var door = TestHouse.Find<MiniPlayhouseDoor>();

        play.Touch(PixelOnDoor(KnobX)).MoveTo(PixelOnDoor(KnobX - distance)).Lift().Wait(.1f);

        Assert.True(door.IsOpen);

        Vector2 PixelOnDoor(float x) => TestHouse.PixelOf(door.Transform.PointToWorld(new(x, .8f, -.1f)));
    }

    [Fact]
    public void A_child_dragged_by_the_head_gets_into_the_toy_house()
    {
        var pegInside = TestHouse.Find<MiniPlayhouseDoor>().snapPegs[0];
        play.Tap("Toy house door").Wait(1.5f);

        play.DragByHead(Room.kid, pegInside.Transform.Position);

        Assert.Equal(pegInside, Room.kid.Seat);
    }

    [Fact]
    public void A_child_dragged_out_of_the_toy_house_by_the_head_stays_out()
    {
        var pegInside = TestHouse.Find<MiniPlayhouseDoor>().snapPegs[0];
        play.Tap("Toy house door").Wait(1.5f).DragByHead(Room.kid, pegInside.Transform.Position);

        play.DragByHead(Room.kid, pegInside.Transform.Position.Add(x: -.2f, y: -.3f));

        Assert.Null(Room.kid.Seat);
    }
}
