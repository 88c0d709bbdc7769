namespace Mobbi.PlayHouse.Tests;

public sealed class BedTests
{
    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Theory]
    // The drop positions are relative to the middle of the bed, in pixels: the pillow, the foot end, and positions between them.
    [InlineData(-80, 50)]
    [InlineData(-80, 0)]
    [InlineData(0, 0)]
    [InlineData(40, 50)]
    [InlineData(120, 0)]
    public void A_child_dropped_anywhere_on_her_bed_gets_in(float x, float y)
    {
        var kid = Room.kid;
        var bedPeg = kid.bed.childPeg;

        play.PickUp(kid).MoveTo(TestHouse.PixelOf(bedPeg.Transform.Position) + new Vector2(x, y)).Lift().Wait(.1f);

        play.WaitUntil(() => kid.Seat == bedPeg, timeout: 12);
    }

    [Fact]
    public void A_child_dragged_by_the_head_gets_into_bed()
    {
        var kid = Room.kid;

        play.DragByHead(kid, kid.bed.childPeg.Transform.Position.Add(x: .7f));

        Assert.Equal(kid.bed.childPeg, kid.Seat);
    }

    [Fact]
    public void A_child_dragged_out_of_bed_by_the_head_stays_out()
    {
        var kid = Room.kid;
        var footOfBed = kid.bed.childPeg.Transform.Position.Add(x: .7f);
        play.DragByHead(kid, footOfBed);

        play.DragByHead(kid, footOfBed.Add(y: -.4f));

        Assert.Null(kid.Seat);
    }

    [Fact]
    public void A_sleeping_kid_does_not_wave_at_the_player_by_day()
    {
        const int ObservedSeconds = 40;
        play.ReloadBedroomByDay();
        var kid = Room.kid;
        play.Carry(kid, kid.bed.childPeg.Transform.Position).Wait(1).Tap(kid.Name);

        for (int second = 0; second < ObservedSeconds; second++)
        {
            play.Wait(1);
            Assert.False(kid.IsWaving());
        }
    }
}
