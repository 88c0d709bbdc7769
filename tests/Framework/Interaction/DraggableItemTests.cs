using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Tests of <see cref="DraggableItem"/>. The screen is 720 pixels high, so items snap within 61 pixels (.61 units).</summary>
public sealed class DraggableItemTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TestTeddy teddy = TestTeddy.CreateTeddy();

    public DraggableItemTests() => play.Wait(Time.FrameSeconds);

    BaseSnapPeg AddPeg(string name, float x, float y = 0)
    {
        var peg = new SceneObject(name);
        peg.Transform.Position = new(x, y, 0);
        teddy.Item.AddSnapPeg(peg.Add<BaseSnapPeg>());
        return peg.Get<BaseSnapPeg>()!;
    }

    FakeItemHolder AddHolder(string name, float x)
    {
        var sceneObject = new SceneObject(name);
        // Draggable items measure their distance to a holder from this position.
        sceneObject.Transform.Position = new(x, -.2f, 0);
        var hands = sceneObject.AddChild("In hands", new(0, 2, 0)).Transform;
        var holder = sceneObject.Add<FakeItemHolder>(holder =>
        {
            holder.teddy = teddy;
            holder.ItemHoldParent = hands;
        });
        teddy.Item.AddSnapToCharacter(holder);
        return holder;
    }

    /// <summary>Drags the teddy bear to several positions, with two frames at each of them, and returns the finger.</summary>
    /// <param name="positions">X coordinates, in units.</param>
    TestFinger Drag(params float[] positions)
    {
        var finger = play.Touch(PixelAt(0));
        foreach (float x in positions) finger.MoveTo(PixelAt(x), seconds: 0).Wait(2 * Time.FrameSeconds);
        return finger;
    }

    [Theory]
    [InlineData(true, 2.2f, .1f)]
    [InlineData(false, 2, -.1f)]
    public void Dragged_item_stays_under_the_finger_on_its_dragging_plane(bool keepsOffset, float x, float y)
    {
        teddy.Item.applyDragOffset = keepsOffset;
        teddy.Item.DraggingPlane = new(-Vector3.UnitZ, 3);
        teddy.Item.DragRotation = Angle.Euler(0, 0, 30);

        var finger = play.Touch(PixelAt(-.2f, -.2f)).MoveTo(PixelAt(-.1f, -.2f), seconds: 0).MoveTo(PixelAt(2, -.1f), seconds: 0);
        Assert.Equal(x, teddy.Transform.Position.X, 1e-4f);
        Assert.Equal(y, teddy.Transform.Position.Y, 1e-4f);
        Assert.Equal(3, teddy.Transform.Position.Z, 1e-4f);
        Assert.Equal(30, teddy.Transform.EulerAngles.Z, 1e-2f);
        Assert.True(teddy.Item.IsDragging);

        finger.Lift();
        Assert.False(teddy.Item.IsDragging);
        Assert.Equal("begin, end", teddy.TakeEvents());
    }

    [Theory]
    [InlineData(.1f, .2f, 0, false, "begin, end, tap")]
    [InlineData(1, .2f, 0, false, "begin, end")]
    [InlineData(.1f, .2f, 1.2f, false, "begin, end")]
    [InlineData(.1f, .2f, 0, true, "begin, end")]
    public void Quick_drag_that_ends_close_to_its_start_is_a_tap(float firstX, float lastX, float seconds, bool becomesFixed,
        string expectedEvents)
    {
        teddy.Item.onDragEnd += _ => teddy.Item.CanDrag = !becomesFixed;
        Drag(firstX, lastX).Wait(seconds).Lift();
        Assert.Equal(expectedEvents, teddy.TakeEvents());
    }

    [Fact]
    public void Item_snaps_to_a_peg_and_is_assigned_to_it_before_the_drag_ends()
    {
        var peg = AddPeg("a", 3, y: -.25f);
        peg.onItemAssign += sceneObject => teddy.events.Add($"a has {sceneObject.Name}");

        var finger = Drag(2.5f);
        Assert.Equal("begin, on a", teddy.TakeEvents());
        Assert.Equal(new(3, .25f, 0), teddy.Transform.Position);
        Assert.Same(teddy, peg.AttachedItem);
        Assert.Same(peg, teddy.SnapHole!.AttachedPeg);

        finger.Lift();
        Assert.Equal("a has Teddy, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_reports_leaving_a_peg_only_if_it_does_not_snap_to_another_one()
    {
        BaseSnapPeg pegA = AddPeg("a", 2, y: -.5f);
        BaseSnapPeg pegB = AddPeg("b", 3, y: -.5f);

        var finger = Drag(2, 3);
        Assert.Equal("begin, on a, on b", teddy.TakeEvents());
        Assert.Null(pegA.AttachedItem);

        finger.MoveTo(PixelAt(5), seconds: 0).Wait(.1f);
        Assert.Equal("off b", teddy.TakeEvents());
        Assert.Null(pegB.AttachedItem);
        Assert.Null(teddy.SnapHole!.AttachedPeg);

        finger.MoveTo(PixelAt(2), seconds: 0).Wait(.1f).Lift();
        // This drag begins on the peg.
        finger = play.Touch(PixelAt(2));
        finger.MoveTo(PixelAt(4), seconds: 0).Wait(.1f).Lift();
        Assert.Equal("on a, end, begin, off a, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_that_is_released_over_a_peg_snaps_to_it_although_its_hole_is_too_far_away()
    {
        var peg = AddPeg("a", 2, y: .4f);
        var finger = Drag(2);
        Assert.Equal("begin", teddy.TakeEvents());
        finger.Lift();
        Assert.Equal("on a, end", teddy.TakeEvents());
        Assert.Same(teddy, peg.AttachedItem);
    }

    [Fact]
    public void Item_snaps_to_a_peg_even_if_it_is_released_as_soon_as_it_is_close()
    {
        AddPeg("a", 2, y: -.25f);
        play.Touch(PixelAt(0)).MoveTo(PixelAt(.9f), seconds: 0).MoveTo(PixelAt(2), seconds: 0).Lift();
        Assert.Equal("begin, on a, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_snaps_to_the_nearest_free_peg_and_to_the_first_of_two_at_the_same_distance()
    {
        BaseSnapPeg unavailablePeg = AddPeg("near", 2, y: -.5f);
        BaseSnapPeg takenPeg = AddPeg("taken", 2.1f, y: -.5f);
        BaseSnapPeg rightPeg = AddPeg("right", 2.2f, y: -.5f);
        BaseSnapPeg leftPeg = AddPeg("left", 1.8f, y: -.5f);
        unavailablePeg.SetAvailable(false);

        takenPeg.Attach(TestTeddy.CreateTeddy(4));
        Drag(2);
        Assert.Same(rightPeg, teddy.SnapHole!.AttachedPeg);

        teddy.Item.RemoveSnapPegs([rightPeg, leftPeg]);
        play.Wait(.1f);
        Assert.Equal("begin, on right, off right", teddy.TakeEvents());
        const float SnapPixels = 61.2f;
        Assert.Equal(SnapPixels * SnapPixels, teddy.Item.SnappingDistance);
        Assert.Equal(2, teddy.Item.snapPegs.Count);
    }

    [Fact]
    public void Free_hands_take_precedence_over_pegs()
    {
        var peg = AddPeg("peg", 2, y: -.5f);
        FakeItemHolder anna = AddHolder("Anna", 2.3f);
        FakeItemHolder ben = AddHolder("Ben", 3);

        var finger = Drag(2, 3);
        Assert.Equal("begin, Anna reaches, Anna touches, Ben reaches, Ben touches, Anna leaves", teddy.TakeEvents());
        Assert.Null(peg.AttachedItem);
        // The grip of the teddy bear is in the hands of the figure.
        Assert.True(Vector3.Distance(teddy.HoldInHandsRef.Position, ben.ItemHoldParent!.Position) < 1e-4f);
        Assert.True(Angle.Between(teddy.HoldInHandsRef.Rotation, ben.ItemHoldParent.Rotation) < .1f);

        finger.Lift();
        Assert.Equal("Ben takes, end", teddy.TakeEvents());

        // Full hands accept no further item.
        var other = TestTeddy.CreateTeddy();
        other.Item.AddSnapToCharacters([ben, anna]);
        play.Wait(Time.FrameSeconds);
        finger = Drag(3);
        Assert.Equal("", teddy.TakeEvents());

        finger.MoveTo(PixelAt(2.3f), seconds: 0).Wait(.1f).MoveTo(PixelAt(5), seconds: 0).Wait(.1f).Lift();
        Assert.Equal("Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Distance_to_hands_is_measured_from_the_middle_of_the_item()
    {
        teddy.Item.applyDragOffset = true;
        AddHolder("Anna", 3);
        play.Touch(PixelAt(.45f)).MoveTo(PixelAt(3.7f), seconds: 0).Wait(2 * Time.FrameSeconds).MoveTo(PixelAt(2.6f), seconds: 0)
            .Wait(2 * Time.FrameSeconds);
        Assert.Equal("begin, Anna reaches, Anna touches, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Holder_releases_an_item_that_is_dragged_out_of_its_hands()
    {
        var anna = AddHolder("Anna", 2);
        teddy.Transform.Parent = anna.ItemHoldParent;
        Drag(5);
        Assert.Equal("begin, Anna leaves", teddy.TakeEvents());
    }

    [Fact]
    public void Second_finger_does_not_take_away_an_item_that_the_first_one_has_handed_over()
    {
        var anna = AddHolder("Anna", 2);
        var other = TestTeddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);

        var finger = Drag(2);
        var secondFinger = play.Touch(PixelAt(-3)).MoveTo(PixelAt(2), seconds: 0).Wait(2 * Time.FrameSeconds);
        finger.Lift().Wait(.1f);
        secondFinger.MoveTo(PixelAt(-3), seconds: 0).Wait(.1f);

        Assert.Same(anna.ItemHoldParent, teddy.Transform.Parent);
        Assert.EndsWith("Anna takes, end", teddy.TakeEvents());
    }

    [Fact]
    public void Two_fingers_that_are_lifted_at_once_do_not_fill_the_same_hands()
    {
        var anna = AddHolder("Anna", 2);
        var other = TestTeddy.CreateTeddy(-3);
        other.Item.AddSnapToCharacter(anna);

        var finger = Drag(2);
        var secondFinger = play.Touch(PixelAt(-3)).MoveTo(PixelAt(2), seconds: 0).Wait(2 * Time.FrameSeconds);
        Pointers.Release(finger.PointerId);
        secondFinger.Lift();

        Assert.Same(teddy.Transform, Assert.Single(anna.ItemHoldParent!.Children));
    }

    /// <summary>Makes the teddy bear look up the transition system again, since that was added to the scene after it.</summary>
    void ReconnectToTransitions()
    {
        teddy.Item.IsEnabled = false;
        teddy.Item.IsEnabled = true;
    }

    [Fact]
    public void Scene_transition_drops_the_item_where_it_is()
    {
        var system = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        ReconnectToTransitions();
        var peg = AddPeg("a", 2, y: -.5f);
        peg.onItemAssign += _ => teddy.events.Add("a has it");

        var finger = Drag(2);
        system.OnTransitionStart?.Invoke();
        finger.MoveTo(PixelAt(4), seconds: 0).Lift();
        Assert.Equal("begin, on a, a has it, end", teddy.TakeEvents());
        Assert.Equal(2, teddy.Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void Scene_transition_drops_nothing_if_the_item_is_pressed_but_not_dragged()
    {
        var system = new SceneObject(name: "Transitions").Add<TransitionSystem>();
        ReconnectToTransitions();
        AddPeg("a", 0, y: -.5f).onItemAssign += _ => teddy.events.Add("a has it");

        play.Touch(PixelAt(0));
        system.OnTransitionStart?.Invoke();
        Assert.Equal("end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_that_cannot_be_dragged_still_accepts_taps()
    {
        teddy.Item.CanDrag = false;
        Drag(2);
        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("tap", teddy.TakeEvents());
        Assert.Equal(default, teddy.Transform.Position);
    }

    [Fact]
    public void Item_is_dropped_if_the_finger_was_lifted_while_the_item_was_disabled()
    {
        var finger = Drag(2);
        teddy.Item.IsEnabled = false;
        finger.Lift().Wait(Time.FrameSeconds);
        teddy.Item.IsEnabled = true;
        Assert.Equal("begin, end", teddy.TakeEvents());

        play.Touch(PixelAt(2), frames: 2, PixelAt(3));
        Assert.Equal("begin, end", teddy.TakeEvents());
    }

    [Fact]
    public void Dragging_allocates_nothing()
    {
        for (int i = 0; i < 5; i++) AddPeg($"{i}", i);
        AddHolder("Anna", 4);
        var finger = Drag(1);
        for (int i = 0; i < 200; i++) Move(i);
        teddy.events.EnsureCapacity(2000);
        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Move(i);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);

        // Moves the pointer within reach of one peg, so that no event is recorded.
        void Move(int i)
        {
            Pointers.Move(finger.PointerId, PixelAt(1 + i % 10 * .02f, .5f));
            World.Step();
        }
    }

    [Theory]
    [InlineData(160 / 3f, 60)]
    [InlineData(640 / 3f, 20)]
    [InlineData(160 / 1.125f, 22)]
    public void Drag_threshold_is_adapted_to_the_screen_density_only_once(float dpi, float expected)
    {
        Pointers.DragThreshold = 20;
        for (int i = 0; i < 3; i++) new SceneObject().Add<DragTresholdController>(controller => controller.refMediumScreenDpi = dpi);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(expected, Pointers.DragThreshold);
    }

    [Fact]
    public void Object_with_a_lifetime_is_destroyed_and_an_object_for_the_editor_is_hidden()
    {
        var puff = new SceneObject(name: "Puff").Add<AutoDeleteComponent>(puff => puff.lifetime = .5f);
        Assert.False(new SceneObject(name: "Ruler").Add<HideOnDevice>().Object.IsActive);
        play.Wait(.4f);
        Assert.True(puff.IsAlive);
        play.Wait(.2f);
        Assert.False(puff.IsAlive);
    }
}
