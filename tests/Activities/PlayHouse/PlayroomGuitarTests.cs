namespace Mobbi.PlayHouse.Tests;

public sealed class PlayroomGuitarTests : PlayroomFixture
{
    [Theory]
    [InlineData(.1f)]
    [InlineData(.9f)]
    public void The_guitar_can_be_dropped_anywhere_on_a_kid(float height)
    {
        var kid = KidOnSlide;
        var guitar = room.playroomGuitar;
        play.Carry(kid, new(1.5f, 0, kid.dragZ)).Wait(2.5f);
        var bounds = kid.Require<Collider>().Bounds;
        var target = kid.Transform.Position with { Y = float.Lerp(bounds.Min.Y, bounds.Max.Y, height) };

        TouchGuitar().MoveTo(target, seconds: .1f).Lift().Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);
        Assert.True(guitar is { IsSnapped: true, IsPlaying: true });

        play.Wait(5);
        Assert.False(guitar.IsPlaying);
    }

    [Fact]
    public void A_kid_who_gets_the_guitar_on_the_couch_comes_forward_to_where_it_is_not_covered()
    {
        var kid = KidOnCouch;

        TouchGuitar().MoveTo(kid.GuitarPoint.Position, seconds: .3f).Wait(.6f).Lift().Wait(.1f);
        Assert.True(kid.IsHoldingGuitar);

        play.Wait(1.5f);
        Assert.Equal(new(kid.floorLevel, kid.dragZ), new Vector2(kid.Transform.Position.Y, kid.Transform.Position.Z));
    }

    [Fact]
    public void The_dragged_guitar_stays_with_its_finger_when_a_second_one_taps_it()
    {
        var guitar = room.playroomGuitar;
        var finger = TouchGuitar().MoveTo(Screen.Size * new Vector2(.45f, .7f)).Wait(.5f);

        play.Tap(guitar.Transform.Position);
        finger.Wait(1);

        Assert.True(guitar.IsDragging);
        Assert.NotEqual(guitar.origin.Position, guitar.Transform.Position);
    }

    TestFinger TouchGuitar() => play.Touch(room.playroomGuitar.Transform.Position.Add(y: .3f));
}
