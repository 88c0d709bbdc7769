using Toybox.Toys.Household;

namespace Toybox.Toys.Tests.Things;

public sealed class PassageDoorTests
{
    /// <summary>Half the duration of a door's opening animation, in seconds.</summary>
    const float HalfSwing = .25f;

    readonly PassageDoor door;
    int calls;

    public PassageDoorTests()
    {
        World.Start();
        door = new SceneObject("Door").Add<PassageDoor>(static door =>
        {
            door.swingingTransform = door.Transform;
            door.openRotation = new(0, 90, 0);
        });
        World.Simulate(.1f);
    }

    [Fact]
    public void Door_calls_back_when_it_is_fully_open()
    {
        door.OpenDoor(CountCall);
        World.Simulate(HalfSwing);
        Assert.Equal(0, calls);

        World.Simulate(2 * HalfSwing);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Door_that_is_closed_before_it_was_open_calls_back_when_it_is_shut()
    {
        door.OpenDoor();
        World.Simulate(HalfSwing);
        door.CloseDoor();

        door.CloseDoor(CountCall);
        Assert.Equal(0, calls);

        World.Simulate(3 * HalfSwing);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Door_at_rest_calls_back_immediately()
    {
        door.CloseDoor(CountCall);

        Assert.Equal(1, calls);
    }

    void CountCall() => calls++;
}
