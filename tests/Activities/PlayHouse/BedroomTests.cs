namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomTests
{
    readonly PlaySession play = House.Open("Bedroom");

    static BedroomController Room => House.Find<BedroomController>();

    [Fact]
    public void The_first_visit_is_at_night_and_the_next_one_by_day_with_a_pug_that_does_not_stay_on_the_stool()
    {
        Assert.False(Room.IsDay);
        Assert.Equal(Room.stoolPeg, Room.Parent!.Seat);

        play.GoToNeighbour(-1).GoToNeighbour(-1).Wait(2).GoToNeighbour(1).GoToNeighbour(1).Wait(4);
        var room = Room;
        var pug = Room.pug;
        Assert.True(room.IsDay);
        Assert.Equal([room.kid], room.Characters);
        Assert.True(pug.IsVisible);

        play.Tap("Story book").Wait(1).Carry(pug, room.stoolPeg.Transform.Position);
        Assert.Equal(room.stoolPeg, pug.Seat);
        play.WaitUntil(() => House.PixelOf(pug.Transform.Position).X > Screen.Width, atMost: 10);
        play.WaitUntil(() => Vector3.Distance(pug.Transform.Position, room.pugTargetPosition.Position) < .2f, atMost: 10);
        Assert.Null(room.stoolPeg.AttachedItem);
    }

    [Fact]
    public void The_pug_comes_back_even_if_its_tail_was_tapped_at_the_edge_of_the_screen()
    {
        play.GoToNeighbour(-1).GoToNeighbour(-1).Wait(2).GoToNeighbour(1).GoToNeighbour(1).Wait(6);
        var room = Room;
        var pug = Room.pug;
        while (!pug.IsWalking()) play.Tap(pug.Name).Wait(.5f);
        play.WaitUntil(() => House.PixelOf(pug.Transform.Position).X > Screen.Width + 30);
        play.Tap(House.PixelOf(pug.Transform.Position.Add(y: .5f)) with { X = Screen.Width - 10 });
        play.WaitUntil(() => Vector3.Distance(pug.Transform.Position, room.pugTargetPosition.Position) < .2f, atMost: 12);
    }

    [Fact]
    public void A_sleeping_kid_does_not_wave_at_the_player_by_day_either()
    {
        play.GoToNeighbour(-1).GoToNeighbour(-1).Wait(2).GoToNeighbour(1).GoToNeighbour(1).Wait(4);
        var kid = Room.kid;
        play.Carry(kid, kid.bed.childPeg.Transform.Position).Wait(1).Tap(kid.Name);
        for (int second = 0; second < 40; second++)
        {
            play.Wait(1);
            Assert.False(kid.IsWaving());
        }
    }

    [Fact]
    public void The_parent_gets_off_the_stool_to_play_the_guitar_and_the_guitar_can_be_taken_away_again()
    {
        var parent = Room.Parent!;
        var guitar = Room.bedroomGuitar;
        play.Tap("Guitar").Wait(1.5f);
        Assert.True(parent.IsHoldingGuitar);
        Assert.Null(parent.Seat);
        Assert.False(parent.CanHoldBook);

        play.Drag("Guitar", new Vector3(3, 3, -2)).Wait(1);
        Assert.False(parent.IsHoldingGuitar);
        Assert.Equal(guitar.homePoint.Position, guitar.Transform.Position);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.9f)]
    public void The_guitar_can_be_dropped_anywhere_on_the_parent(float height)
    {
        var parent = Room.Parent!;
        var box = parent.Require<Collider>().Bounds;
        int pointerId = play.Press(House.PixelOf(Room.bedroomGuitar.Transform.Position.Add(y: .3f)));
        var position = House.PixelOf(parent.Transform.Position with { Y = float.Lerp(box.Min.Y, box.Max.Y, height) });
        play.Move(pointerId, position, seconds: .1f).Release(pointerId).Wait(.1f);
        Assert.True(parent.IsHoldingGuitar);
    }

    [Theory]
    // Drop positions relative to the middle of the bed, in pixels: the pillow, the foot end, and positions between them.
    [InlineData(-80, 50)]
    [InlineData(-80, 0)]
    [InlineData(0, 0)]
    [InlineData(40, 50)]
    [InlineData(120, 0)]
    public void A_child_dropped_anywhere_on_her_bed_gets_in(float x, float y)
    {
        var kid = Room.kid;
        var place = House.Find<BedroomBed>().childPeg;
        int pointerId = play.Lift(kid);
        play.Move(pointerId, House.PixelOf(place.Transform.Position) + new Vector2(x, y)).Release(pointerId).Wait(.1f);
        Assert.True(kid.Seat == place || kid.IsBouncing);
    }

    [Fact]
    public void A_child_dragged_by_the_head_gets_into_bed_and_stays_out_after_being_dragged_out()
    {
        var kid = Room.kid;
        var place = House.Find<BedroomBed>().childPeg;
        var foot = place.Transform.Position.Add(x: .7f);
        play.DragByHead(kid, foot);
        Assert.Equal(place, kid.Seat);
        play.DragByHead(kid, foot.Add(y: -.4f));
        Assert.Null(kid.Seat);
    }

    /// <summary>Drags the knob all the way to the hinge, or only as far as a finger slips during a tap.</summary>
    [Theory]
    [InlineData(1.32f)]
    [InlineData(.15f)]
    public void The_toy_house_opens_when_its_knob_is_pulled(float distance)
    {
        var door = House.Find<MiniPlayhouseDoor>();
        Vector2 PixelAt(float x) => House.PixelOf(door.Transform.PointToWorld(new(x, .8f, -.1f)));
        Vector2 knob = PixelAt(1.32f);
        Vector2 end = PixelAt(1.32f - distance);
        int pointerId = play.Press(knob);
        play.Move(pointerId, end).Release(pointerId).Wait(.1f);
        Assert.True(door.IsOpen);
    }

    [Fact]
    public void A_child_dragged_by_the_head_gets_into_the_toy_house_and_stays_out_after_being_dragged_out()
    {
        var kid = Room.kid;
        var door = House.Find<MiniPlayhouseDoor>();
        var inside = door.snapPegs[0];
        play.Tap("Toy house door").Wait(1.5f).DragByHead(kid, inside.Transform.Position);
        Assert.Equal(inside, kid.Seat);
        play.DragByHead(kid, inside.Transform.Position.Add(x: -.2f, y: -.3f));
        Assert.Null(kid.Seat);
    }

    [Fact]
    public void The_teddy_dances_on_the_bed_and_can_be_picked_up_afterwards()
    {
        var teddy = House.Find<BedroomTeddy>();
        var peg = Room.blanket.bearAndPugPeg;
        play.Carry(teddy, peg.Transform.Position);
        Assert.True(teddy.IsBouncing);
        play.Wait(2.5f).Carry(teddy, new(2, 1.5f, -1.7f)).Wait(1);
        Assert.Null(peg.AttachedItem);
        Assert.Equal(0, teddy.Transform.Position.Y);
    }

    [Fact]
    public void A_teddy_dropped_on_a_figure_does_not_disappear_inside_it()
    {
        var teddy = House.Find<BedroomTeddy>();
        var parent = Room.Parent!;
        play.Carry(parent, new(.4f, 0, -1.7f)).Wait(2).Carry(teddy, parent.Transform.Position).Wait(2);
        Assert.True(MathF.Abs(teddy.Transform.Position.X - parent.Transform.Position.X) > .7f);
    }
}
