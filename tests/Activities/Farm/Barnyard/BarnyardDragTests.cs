namespace Mobbi.Farm.Tests;

public sealed class BarnyardDragTests : BarnyardFixture
{
    [Fact]
    public void An_animal_cannot_be_dragged_off_the_screen()
    {
        var rooster = yard.rooster;
        var beyondLeftEdge = new Vector2(-.15f, .2f) * Screen.Size;

        play.Touch(play.TouchPointOf(rooster)).MoveTo(beyondLeftEdge).Lift().Wait(1);

        play.Tap(rooster);
    }

    [Fact]
    public void An_animal_flicked_off_its_perch_lands_on_the_ground()
    {
        var rooster = yard.rooster;
        var perch = rooster.Transform.Position;

        play.Touch(play.TouchPointOf(rooster)).MoveTo(perch.Add(x: 1, y: 2), Time.FrameSeconds).Lift().Wait(2);

        Assert.Equal(0, rooster.Transform.Position.Y);
    }

    [Fact]
    public void Animals_cannot_be_dragged_through_the_wall_of_the_barn()
    {
        // Point on the barn wall in front of the sleeping cow, beside the main door, in pixels.
        Vector2 wallBeforeCow = new(590, 270);

        play.Touch(wallBeforeCow).MoveTo(rightInYard).Lift().Wait(1);

        var cow = yard.cow;
        Assert.Same(cow.snapPeg, cow.Seat);
    }

    [Fact]
    public void A_lifted_animal_faces_the_player_and_looks_around()
    {
        var cow = yard.cow;
        play.Tap("Main door").Wait(3);
        play.Touch(play.TouchPointOf(cow)).MoveTo(Screen.Size * new Vector2(.5f, .6f)).Wait(1);

        Assert.True(cow.IsInAir);
        Assert.True(cow.Transform.Forward.Z < -.7f);
        var topNeckSegment = cow.head.neckSegments[0];
        play.WaitUntil(() => Angle.Between(topNeckSegment.Forward, cow.Transform.Forward) > 10);
    }

    [Fact]
    public void A_cow_dropped_in_front_of_a_kid_does_not_cover_the_kid()
    {
        play.Tap(yard.barn.doorMain).Wait(2).Drag("cow", yard.foodkid.Transform.Position).Wait(3);

        AssertTouchable("Food kid");
    }

    void AssertTouchable(string name) => Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));
}
