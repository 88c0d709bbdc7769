namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomGuitarTests
{
    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Fact]
    public void The_parent_gets_off_the_stool_to_play_the_guitar()
    {
        var parent = Room.Parent!;

        play.Tap("Guitar").Wait(1.5f);

        Assert.True(parent.IsHoldingGuitar);
        Assert.Null(parent.Seat);
        Assert.False(parent.CanHoldBook);
    }

    [Fact]
    public void The_parent_gets_off_the_stool_beside_a_kid_who_stands_in_front_of_it()
    {
        var parent = Room.Parent!;
        var kid = Room.kid;
        kid.Transform.Position = kid.Transform.Position with { X = parent.Transform.Position.X };

        parent.HoldGuitar(Room.bedroomGuitar);
        play.Wait(.5f);

        Assert.InRange(Vector3.Distance(kid.Transform.Position, parent.Transform.Position), 1, 2);
    }

    [Fact]
    public void A_guitar_taken_away_from_the_parent_returns_to_its_place()
    {
        var guitar = Room.bedroomGuitar;
        play.Tap("Guitar").Wait(1.5f);

        play.Drag("Guitar", new Vector3(3, 3, -2)).Wait(1);

        Assert.False(Room.Parent!.IsHoldingGuitar);
        Assert.Equal(guitar.homePoint.Position, guitar.Transform.Position);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.9f)]
    public void The_guitar_can_be_dropped_anywhere_on_the_parent(float height)
    {
        var parent = Room.Parent!;
        var bounds = parent.Require<Collider>().Bounds;
        var target = parent.Transform.Position with { Y = float.Lerp(bounds.Min.Y, bounds.Max.Y, height) };

        play.Touch(Room.bedroomGuitar.Transform.Position.Add(y: .3f)).MoveTo(target, seconds: .1f)
            .Lift().Wait(.1f);

        Assert.True(parent.IsHoldingGuitar);
    }
}
