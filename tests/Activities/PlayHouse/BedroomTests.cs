namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play = House.Open("Bedroom");

    static BedroomController Room => House.The<BedroomController>();

    [Fact]
    public void The_first_visit_is_at_night_and_the_next_by_day_with_the_pug_who_will_not_stay_on_the_stool()
    {
        Assert.False(Room.IsDay);
        Assert.Equal(Room.stoolPeg, Room.Parent!.Seat);

        play.GoToNeighbour(-1).GoToNeighbour(-1).Run(2).GoToNeighbour(1).GoToNeighbour(1).Run(4);
        var room = Room;
        var pug = Room.pug;
        Assert.True(room.IsDay);
        Assert.Equal([room.kid], room.Characters);
        Assert.True(pug.IsVisible);

        play.Tap("Story book").Run(1).Carry(pug, room.stoolPeg.Transform.Position);
        Assert.Equal(room.stoolPeg, pug.Seat);
        play.RunUntil(() => House.PixelOf(pug.Transform.Position).X > Screen.Width, 10);
        play.RunUntil(() => Vector3.Distance(pug.Transform.Position, room.pugTargetPosition.Position) < .2f, 10);
        Assert.Null(room.stoolPeg.AttachedItem);
    }

    [Fact]
    public void The_pug_comes_back_though_a_finger_has_caught_its_tail_at_the_edge_of_the_picture()
    {
        play.GoToNeighbour(-1).GoToNeighbour(-1).Run(2).GoToNeighbour(1).GoToNeighbour(1).Run(6);
        var room = Room;
        var pug = Room.pug;
        while (!pug.IsWalking()) play.Tap(pug.Name).Run(.5f);
        play.RunUntil(() => House.PixelOf(pug.Transform.Position).X > Screen.Width + 30);
        play.Tap(House.PixelOf(pug.Transform.Position.Add(y: .5f)) with { X = Screen.Width - 10 });
        play.RunUntil(() => Vector3.Distance(pug.Transform.Position, room.pugTargetPosition.Position) < .2f, 12);
    }

    [Fact]
    public void By_day_too_nothing_but_the_clock_invites_while_the_kid_sleeps()
    {
        play.GoToNeighbour(-1).GoToNeighbour(-1).Run(2).GoToNeighbour(1).GoToNeighbour(1).Run(4);
        var kid = Room.kid;
        play.Carry(kid, kid.bed.childPeg.Transform.Position).Run(1).Tap(kid.Name);
        for (int second = 0; second < 40; second++)
        {
            play.Run(1);
            Assert.False(kid.IsWaving());
        }
    }

    [Fact]
    public void The_guitar_gets_the_parent_off_the_stool_and_can_be_taken_away_again()
    {
        var parent = Room.Parent!;
        var guitar = Room.bedroomGuitar;
        play.Tap("Guitar").Run(1.5f);
        Assert.True(parent.IsHoldingGuitar);
        Assert.Null(parent.Seat);
        Assert.False(parent.CanHoldBook);

        play.Drag("Guitar", new Vector3(3, 3, -2)).Run(1);
        Assert.False(parent.IsHoldingGuitar);
        Assert.Equal(guitar.home.Position, guitar.Transform.Position);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.9f)]
    public void The_guitar_is_the_parents_wherever_on_him_it_is_let_go(float progress)
    {
        var parent = Room.Parent!;
        var box = parent.Require<Collider>().Bounds;
        int pointerId = play.Press(House.PixelOf(Room.bedroomGuitar.Transform.Position.Add(y: .3f)));
        var position = House.PixelOf(parent.Transform.Position with { Y = float.Lerp(box.Min.Y, box.Max.Y, progress) });
        play.Move(pointerId, position, .1f).Release(pointerId).Run(.1f);
        Assert.True(parent.IsHoldingGuitar);
    }

    [Theory]
    // From the middle of the bed, in pixels: the pillow, the foot end, and between.
    [InlineData(-80, 50)]
    [InlineData(-80, 0)]
    [InlineData(0, 0)]
    [InlineData(40, 50)]
    [InlineData(120, 0)]
    public void A_child_who_is_laid_anywhere_on_her_bed_is_in_it(float x, float y)
    {
        var kid = Room.kid;
        var place = House.The<BedroomBed>().childPeg;
        int pointerId = play.Lift(kid);
        play.Move(pointerId, House.PixelOf(place.Transform.Position) + new Vector2(x, y)).Release(pointerId).Run(.1f);
        Assert.True(kid.Seat == place || kid.IsBouncing);
    }

    [Fact]
    public void Led_to_her_bed_by_the_head_a_child_gets_in_and_led_out_of_it_she_stays_out()
    {
        var kid = Room.kid;
        var place = House.The<BedroomBed>().childPeg;
        var foot = place.Transform.Position.Add(x: .7f);
        play.Lead(kid, foot);
        Assert.Equal(place, kid.Seat);
        play.Lead(kid, foot.Add(y: -.4f));
        Assert.Null(kid.Seat);
    }

    /// <summary>All the way to its hinge, and in a tap that slips.</summary>
    [Theory]
    [InlineData(1.32f)]
    [InlineData(.15f)]
    public void The_toy_house_is_open_when_its_knob_has_been_pulled(float far)
    {
        var door = House.The<MiniPlayhouseDoor>();
        Vector2 At(float x) => House.PixelOf(door.Transform.PointToWorld(new(x, .8f, -.1f)));
        Vector2 knob = At(1.32f);
        Vector2 end = At(1.32f - far);
        int pointerId = play.Press(knob);
        play.Move(pointerId, end).Release(pointerId).Run(.1f);
        Assert.True(door.IsOpen);
    }

    [Fact]
    public void Led_by_the_head_into_the_open_toy_house_a_child_is_in_it_and_led_out_she_stays_out()
    {
        var kid = Room.kid;
        var door = House.The<MiniPlayhouseDoor>();
        var inside = door.snapPegs[0];
        play.Tap("Toy house door").Run(1.5f).Lead(kid, inside.Transform.Position);
        Assert.Equal(inside, kid.Seat);
        play.Lead(kid, inside.Transform.Position.Add(x: -.2f, y: -.3f));
        Assert.Null(kid.Seat);
    }

    [Fact]
    public void The_teddy_dances_on_the_bed_and_can_be_picked_up_afterwards()
    {
        var teddy = House.The<BedroomTeddy>();
        var peg = Room.blanket.bearAndPugPeg;
        play.Carry(teddy, peg.Transform.Position);
        Assert.True(teddy.IsBouncing);
        play.Run(2.5f).Carry(teddy, new(2, 1.5f, -1.7f)).Run(1);
        Assert.Null(peg.AttachedItem);
        Assert.Equal(0, teddy.Transform.Position.Y);
    }

    [Fact]
    public void The_teddy_is_not_lost_in_whoever_it_is_put_down_at()
    {
        var teddy = House.The<BedroomTeddy>();
        var parent = Room.Parent!;
        play.Carry(parent, new(.4f, 0, -1.7f)).Run(2).Carry(teddy, parent.Transform.Position).Run(2);
        Assert.True(MathF.Abs(teddy.Transform.Position.X - parent.Transform.Position.X) > .7f);
    }
}
