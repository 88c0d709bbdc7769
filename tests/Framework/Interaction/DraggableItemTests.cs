using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>The picture is 720 pixels high, so things snap within 61 pixels, which are .61 units.</summary>
public sealed class DraggableItemTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Teddy teddy = Teddy.CreateTeddy();

    public DraggableItemTests() => play.Wait(Time.FrameSeconds);

    BaseSnapPeg Peg(string name, float x, float y = 0)
    {
        var peg = new SceneObject(name);
        peg.Transform.Position = new(x, y, 0);
        teddy.Item.AddSnapPeg(peg.Add<BaseSnapPeg>());
        return peg.Get<BaseSnapPeg>()!;
    }

    FakeItemHolder AddHolder(string name, float x)
    {
        var holder = new SceneObject(name);
        // Where the hands are looked for.
        holder.Transform.Position = new(x, -.2f, 0);
        var lap = holder.AddChild("In hands", new(0, 2, 0)).Transform;
        var hands = holder.Add<FakeItemHolder>(hands => (hands.teddy, hands.ItemHoldParent) = (teddy, lap));
        teddy.Item.AddSnapToCharacter(hands);
        return hands;
    }

    // One frame for each place; two more let it settle.
    int Drag(params float[] way)
    {
        int pointerId = play.Press(PixelAt(0));
        foreach (float x in way) play.Move(pointerId, PixelAt(x), 0).Wait(2 * Time.FrameSeconds);
        return pointerId;
    }

    [Theory]
    [InlineData(true, 2.2f, .1f)]
    [InlineData(false, 2, -.1f)]
    public void It_stays_under_the_finger_on_its_plane(bool keepsOffset, float x, float y)
    {
        teddy.Item.applyDragOffset = keepsOffset;
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);
        int pointerId = play.Press(PixelAt(-.2f, -.2f));
        play.Move(pointerId, PixelAt(-.1f, -.2f), 0).Move(pointerId, PixelAt(2, -.1f), 0);
        Assert.Equal(x, teddy.Transform.Position.X, 1e-4f);
        Assert.Equal(y, teddy.Transform.Position.Y, 1e-4f);
        Assert.Equal(3, teddy.Transform.Position.Z, 1e-4f);
        Assert.Equal(30, teddy.Transform.EulerAngles.Z, 1e-2f);
        Assert.True(teddy.Item.IsDragging);
        play.Release(pointerId);
        Assert.False(teddy.Item.IsDragging);
        Assert.Equal("begin, end", teddy.TakeEvents());
    }

    [Theory]
    [InlineData(.1f, .2f, 0, false, "begin, end, tap")]
    [InlineData(1, .2f, 0, false, "begin, end")]
    [InlineData(.1f, .2f, 1.2f, false, "begin, end")]
    [InlineData(.1f, .2f, 0, true, "begin, end")]
    public void A_quick_finger_that_only_slips_has_tapped_it(float first, float last, float seconds, bool settles, string told)
    {
        teddy.Item.onDragEnd += _ => teddy.Item.CanDrag = !settles;
        int pointerId = Drag(first, last);
        play.Wait(seconds).Release(pointerId);
        Assert.Equal(told, teddy.TakeEvents());
    }

    [Fact]
    public void It_clicks_onto_a_peg_and_is_given_to_it_before_the_drag_ends()
    {
        var peg = Peg("a", 3, -.25f);
        peg.onItemAssign += sceneObject => teddy.events.Add($"a has {sceneObject.Name}");
        int pointerId = Drag(2.5f);
        Assert.Equal("begin, on a", teddy.TakeEvents());
        Assert.Equal(new(3, .25f, 0), teddy.Transform.Position);
        Assert.Same(teddy, peg.AttachedItem);
        Assert.Same(peg, teddy.SnapHole!.AttachedPeg);
        play.Release(pointerId);
        Assert.Equal("a has Teddy, end", teddy.TakeEvents());
    }

    [Fact]
    public void From_peg_to_peg_it_leaves_silently_and_into_the_air_it_says_so_once()
    {
        BaseSnapPeg a = Peg("a", 2, -.5f);
        BaseSnapPeg b = Peg("b", 3, -.5f);
        int pointerId = Drag(2, 3);
        Assert.Equal("begin, on a, on b", teddy.TakeEvents());
        Assert.Null(a.AttachedItem);
        play.Move(pointerId, PixelAt(5), 0).Wait(.1f);
        Assert.Equal("off b", teddy.TakeEvents());
        Assert.Null(b.AttachedItem);
        Assert.Null(teddy.SnapHole!.AttachedPeg);
        play.Move(pointerId, PixelAt(2), 0).Wait(.1f).Release(pointerId);
        // The next drag begins on the peg.
        pointerId = play.Press(PixelAt(2));
        play.Move(pointerId, PixelAt(4), 0).Wait(.1f).Release(pointerId);
        Assert.Equal("on a, end, begin, off a, end", teddy.TakeEvents());
    }

    [Fact]
    public void Let_go_over_a_peg_it_lies_there_though_its_hole_is_far_off()
    {
        var peg = Peg("a", 2, .4f);
        int pointerId = Drag(2);
        Assert.Equal("begin", teddy.TakeEvents());
        play.Release(pointerId);
        Assert.Equal("on a, end", teddy.TakeEvents());
        Assert.Same(teddy, peg.AttachedItem);
    }

    [Fact]
    public void Let_go_as_soon_as_it_is_near_a_peg_it_still_clicks_onto_it()
    {
        Peg("a", 2, -.25f);
        int pointerId = play.Press(PixelAt(0));
        play.Move(pointerId, PixelAt(.9f), 0).Move(pointerId, PixelAt(2), 0).Release(pointerId);
        Assert.Equal("begin, on a, end", teddy.TakeEvents());
    }

    [Fact]
    public void The_nearest_peg_wins_that_is_free_and_of_two_alike_the_first()
    {
        BaseSnapPeg near = Peg("near", 2, -.5f);
        BaseSnapPeg taken = Peg("taken", 2.1f, -.5f);
        BaseSnapPeg right = Peg("right", 2.2f, -.5f);
        BaseSnapPeg left = Peg("left", 1.8f, -.5f);
        near.SetAvailable(false);
        taken.Attach(Teddy.CreateTeddy(4));
        Drag(2);
        Assert.Same(right, teddy.SnapHole!.AttachedPeg);
        teddy.Item.RemoveSnapPegs([right, left]);
        play.Wait(.1f);
        Assert.Equal("begin, on right, off right", teddy.TakeEvents());
        Assert.Equal(61.2f * 61.2f, teddy.Item.SnappingDistance);
        Assert.Equal(2, teddy.Item.snapPegs.Count);
    }

    [Fact]
    public void Hands_that_are_free_go_before_pegs()
    {
        var peg = Peg("peg", 2, -.5f);
        FakeItemHolder anna = AddHolder("Anna", 2.3f);
        FakeItemHolder ben = AddHolder("Ben", 3);
        int pointerId = Drag(2, 3);
        Assert.Equal("begin, Anna reaches, Anna touches, Ben reaches, Ben touches, Anna leaves", teddy.TakeEvents());
        Assert.Null(peg.AttachedItem);
        // Its grip lies in the hands.
        Assert.True(Vector3.Distance(teddy.HoldInHandsRef.Position, ben.ItemHoldParent!.Position) < 1e-4f);
        Assert.True(Angle.Between(teddy.HoldInHandsRef.Rotation, ben.ItemHoldParent.Rotation) < .1f);
        play.Release(pointerId);
        Assert.Equal("Ben takes, end", teddy.TakeEvents());

        // Full hands take nothing more.
        var other = Teddy.CreateTeddy();
        other.Item.AddSnapToCharacters([ben, anna]);
        play.Wait(Time.FrameSeconds);
        pointerId = Drag(3);
        Assert.Equal("", teddy.TakeEvents());
        play.Move(pointerId, PixelAt(2.3f), 0).Wait(.1f).Move(pointerId, PixelAt(5), 0).Wait(.1f).Release(pointerId);
        Assert.Equal("Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Whether_hands_are_near_enough_is_measured_from_its_middle_and_not_from_the_finger()
    {
        teddy.Item.applyDragOffset = true;
        AddHolder("Anna", 3);
        int pointerId = play.Press(PixelAt(.45f));
        play.Move(pointerId, PixelAt(3.7f), 0).Wait(2 * Time.FrameSeconds).Move(pointerId, PixelAt(2.6f), 0).Wait(2 * Time.FrameSeconds);
        Assert.Equal("begin, Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void A_thing_that_is_dragged_out_of_hands_is_let_go_by_them()
    {
        var anna = AddHolder("Anna", 2);
        teddy.Transform.Parent = anna.ItemHoldParent;
        Drag(5);
        Assert.Equal("begin, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void What_one_finger_has_given_somebody_another_finger_does_not_take_away()
    {
        var anna = AddHolder("Anna", 2);
        var other = Teddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);
        int pointerId = Drag(2);
        int second = play.Press(PixelAt(-3));
        play.Move(second, PixelAt(2), 0).Wait(2 * Time.FrameSeconds).Release(pointerId).Wait(.1f).Move(second, PixelAt(-3), 0).Wait(.1f);
        Assert.Same(anna.ItemHoldParent, teddy.Transform.Parent);
        Assert.EndsWith("Anna takes, end", teddy.TakeEvents());
    }

    [Fact]
    public void Two_fingers_that_let_go_at_once_do_not_fill_the_same_hands()
    {
        var anna = AddHolder("Anna", 2);
        var other = Teddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);
        int pointerId = Drag(2);
        int second = play.Press(PixelAt(-3));
        play.Move(second, PixelAt(2), 0).Wait(2 * Time.FrameSeconds);
        Pointers.Release(pointerId);
        play.Release(second);
        Assert.Same(teddy.Transform, Assert.Single(anna.ItemHoldParent!.Children));
    }

    [Fact]
    public void Moving_on_to_another_scene_drops_it_where_it_is()
    {
        var system = new SceneObject("Transitions").Add<TransitionSystem>();
        teddy.Item.IsEnabled = false;
        teddy.Item.IsEnabled = true;
        var peg = Peg("a", 2, -.5f);
        peg.onItemAssign += _ => teddy.events.Add("a has it");
        int pointerId = Drag(2);
        system.OnTransitionStart?.Invoke();
        play.Move(pointerId, PixelAt(4), 0).Release(pointerId);
        Assert.Equal("begin, on a, a has it, end", teddy.TakeEvents());
        Assert.Equal(2, teddy.Transform.Position.X, 1e-4f);

        // A mere press has nothing to drop.
        play.Press(PixelAt(2));
        system.OnTransitionStart?.Invoke();
        Assert.Equal("end", teddy.TakeEvents());
    }

    [Fact]
    public void Held_fast_it_still_answers_to_taps()
    {
        teddy.Item.CanDrag = false;
        Drag(2);
        play.Touch(PixelAt(0), 2);
        Assert.Equal("tap", teddy.TakeEvents());
        Assert.Equal(default, teddy.Transform.Position);
    }

    [Fact]
    public void A_finger_that_was_lifted_unheard_drops_it()
    {
        int pointerId = Drag(2);
        teddy.Item.IsEnabled = false;
        play.Release(pointerId).Wait(Time.FrameSeconds);
        teddy.Item.IsEnabled = true;
        Assert.Equal("begin, end", teddy.TakeEvents());
        play.Touch(PixelAt(2), 2, PixelAt(3));
        Assert.Equal("begin, end", teddy.TakeEvents());
    }

    [Fact]
    public void Dragging_allocates_nothing()
    {
        for (int i = 0; i < 5; i++) Peg($"{i}", i);
        AddHolder("Anna", 4);
        int pointerId = Drag(1);
        for (int i = 0; i < 200; i++) Move(i);
        teddy.events.EnsureCapacity(2000);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Move(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Within reach of one peg, so that nobody writes it down.
        void Move(int i)
        {
            Pointers.Move(pointerId, PixelAt(1 + i % 10 * .02f, .5f));
            World.Step();
        }
    }

    [Theory]
    [InlineData(160 / 3f, 60)]
    [InlineData(640 / 3f, 20)]
    [InlineData(160 / 1.125f, 22)]
    public void Fingers_may_stray_farther_on_dense_screens_however_many_ask_for_it(float dpi, float expected)
    {
        Pointers.DragThreshold = 20;
        for (int i = 0; i < 3; i++) new SceneObject().Add<DragTresholdController>(controller => controller.refMediumScreenDpi = dpi);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(expected, Pointers.DragThreshold);
    }

    [Fact]
    public void Some_things_are_there_for_a_while_or_not_at_all()
    {
        var puff = new SceneObject("Puff").Add<AutoDeleteComponent>(puff => puff.lifetime = .5f);
        Assert.False(new SceneObject("Ruler").Add<HideOnDevice>().Object.IsActive);
        play.Wait(.4f);
        Assert.True(puff.IsAlive);
        play.Wait(.2f);
        Assert.False(puff.IsAlive);
    }
}
