namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomTeddyTests
{
    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Fact]
    public void The_teddy_dances_on_the_bed()
    {
        var teddy = TestHouse.Find<BedroomTeddy>();

        play.Carry(teddy, Room.blanket.bearAndPugPeg.Transform.Position);

        Assert.True(teddy.IsBouncing);
    }

    [Fact]
    public void The_teddy_can_be_picked_up_after_its_dance()
    {
        var teddy = TestHouse.Find<BedroomTeddy>();
        var peg = Room.blanket.bearAndPugPeg;
        play.Carry(teddy, peg.Transform.Position).Wait(2.5f);

        play.Carry(teddy, new(2, 1.5f, -1.7f)).Wait(1);

        Assert.Null(peg.AttachedItem);
        Assert.Equal(0, teddy.Transform.Position.Y);
    }

    [Fact]
    public void The_bed_does_not_take_back_a_teddy_that_is_lifted_off_and_put_on_the_rug()
    {
        var teddy = TestHouse.Find<BedroomTeddy>();
        var peg = Room.blanket.bearAndPugPeg;
        play.Carry(teddy, peg.Transform.Position).Wait(2.5f);

        play.Carry(teddy, new(.4f, 0, -1));

        Assert.Null(peg.AttachedItem);
    }

    [Fact]
    public void A_teddy_dropped_on_a_figure_does_not_disappear_inside_it()
    {
        const float MinDistance = .7f;
        var teddy = TestHouse.Find<BedroomTeddy>();
        var parent = Room.Parent!;
        play.Carry(parent, new(.4f, 0, -1.7f)).Wait(2);

        play.Carry(teddy, parent.Transform.Position).Wait(2);

        Assert.True(MathF.Abs(teddy.Transform.Position.X - parent.Transform.Position.X) > MinDistance);
    }
}
