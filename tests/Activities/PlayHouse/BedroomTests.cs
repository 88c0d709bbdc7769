namespace Mobbi.PlayHouse.Tests;

public sealed class BedroomTests
{
    /// <summary>X coordinate of the knob on the door of the toy house.</summary>
    const float KnobX = 1.32f;

    readonly PlaySession play = TestHouse.Open("Bedroom");

    static BedroomController Room => TestHouse.Find<BedroomController>();

    [Fact]
    public void The_first_visit_is_at_night_with_a_parent_on_the_stool()
    {
        Assert.False(Room.IsDay);
        Assert.Equal(Room.stoolPeg, Room.Parent!.Seat);
    }

    [Fact]
    public void The_second_visit_is_by_day_with_the_pug_instead_of_a_parent()
    {
        ReturnByDay();

        Assert.True(Room.IsDay);
        Assert.Equal([Room.kid], Room.Characters);
        Assert.True(Room.pug.IsVisible);
    }

    [Fact]
    public void The_pug_jumps_off_the_stool_and_runs_out_of_the_room_and_back()
    {
        ReturnByDay();
        var room = Room;
        var pug = room.pug;

        play.Tap("Story book").Wait(1).Carry(pug, room.stoolPeg.Transform.Position);
        Assert.Equal(room.stoolPeg, pug.Seat);

        play.WaitUntil(() => TestHouse.PixelOf(pug.Transform.Position).X > Screen.Width, timeout: 10);
        WaitForPugAtItsPlace(timeout: 10);
        Assert.Null(room.stoolPeg.AttachedItem);
    }

    [Fact]
    public void The_pug_comes_back_even_if_its_tail_was_tapped_at_the_edge_of_the_screen()
    {
        ReturnByDay();
        play.Wait(2);
        var pug = Room.pug;
        TapUntilWalking(pug);
        play.WaitUntil(() => TestHouse.PixelOf(pug.Transform.Position).X > Screen.Width + 30);

        play.Tap(TestHouse.PixelOf(pug.Transform.Position.Add(y: .5f)) with { X = Screen.Width - 10 });

        WaitForPugAtItsPlace(timeout: 12);
    }

    [Fact]
    public void A_sleeping_kid_does_not_wave_at_the_player_by_day()
    {
        const int ObservedSeconds = 40;
        ReturnByDay();
        var kid = Room.kid;
        play.Carry(kid, kid.bed.childPeg.Transform.Position).Wait(1).Tap(kid.Name);

        for (int second = 0; second < ObservedSeconds; second++)
        {
            play.Wait(1);
            Assert.False(kid.IsWaving());
        }
    }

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

        Assert.True(kid.Seat == bedPeg || kid.Bouncing.IsBouncing);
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

    /// <summary>The knob is dragged all the way to the hinge, or only as far as a finger slips during a tap.</summary>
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
    public void A_teddy_dropped_on_a_figure_does_not_disappear_inside_it()
    {
        const float MinDistance = .7f;
        var teddy = TestHouse.Find<BedroomTeddy>();
        var parent = Room.Parent!;
        play.Carry(parent, new(.4f, 0, -1.7f)).Wait(2);

        play.Carry(teddy, parent.Transform.Position).Wait(2);

        Assert.True(MathF.Abs(teddy.Transform.Position.X - parent.Transform.Position.X) > MinDistance);
    }

    /// <summary>Moves two rooms away, so that the bedroom is unloaded, and back. The bedroom is then loaded in its daytime state.</summary>
    void ReturnByDay() => play.GoToNeighbour(-1).GoToNeighbour(-1).Wait(2).GoToNeighbour(1).GoToNeighbour(1).Wait(4);

    void TapUntilWalking(Animal pug)
    {
        const int MaxTaps = 40;
        for (int tap = 0; tap < MaxTaps && !pug.IsWalking(); tap++) play.Tap(pug.Name).Wait(.5f);
        Assert.True(pug.IsWalking());
    }

    void WaitForPugAtItsPlace(float timeout)
    {
        var room = Room;
        play.WaitUntil(() => Vector3.Distance(room.pug.Transform.Position, room.pugTargetPosition.Position) < .2f, timeout);
    }
}
