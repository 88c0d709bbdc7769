using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchTargetsTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TouchRecorder toy = AddBox("Toy").Add<TouchRecorder>();

    [Fact]
    public void Every_gesture_is_raised_as_an_event_and_then_handled()
    {
        play.Touch(PixelAt(0), 2);
        Assert.Equal("touch begin, TouchBegin, tap, Tap, touch end, TouchEnd", toy.TakeEvents());
        play.Touch(PixelAt(0), 30, PixelAt(1));
        Assert.Equal("touch begin, TouchBegin, press begin, LongPressBegin, press end 0.5, LongPressEnd 0.5, drag begin, DragBegin, "
            + "drag update, DragUpdate, drag end, DragEnd, touch end, TouchEnd", toy.TakeEvents());
        toy.IsSwipeable = true;
        play.Touch(PixelAt(0), 2, PixelAt(0, 3));
        Assert.Equal("touch begin, TouchBegin, swipeup 300, SwipeUp 300, touch end, TouchEnd", toy.TakeEvents());
        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOn(1);
        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOff(1);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Made_untouchable_in_the_middle_of_a_drag_it_hears_the_end_and_then_nothing()
    {
        toy.recorded = what =>
        {
            if (what == "drag update") toy.IsTouchable = false;
        };
        play.Touch(PixelAt(0), 2, PixelAt(1), PixelAt(2));
        Assert.Equal("touch begin, TouchBegin, drag begin, DragBegin, drag update, drag end, DragEnd, touch end, TouchEnd, DragUpdate",
            toy.TakeEvents());
        play.Touch(PixelAt(0), 2);
        Assert.Equal("", toy.TakeEvents());
        toy.recorded = null;
        toy.IsTouchable = true;
        play.Touch(PixelAt(0), 2);
        Assert.StartsWith("touch begin", toy.TakeEvents());
    }

    [Fact]
    public void What_can_be_dragged_again_can_no_longer_be_swiped_even_after_it_was_untouchable()
    {
        toy.IsSwipeable = true;
        Assert.False(toy.IsDraggable);
        toy.IsDraggable = true;
        toy.IsTouchable = false;
        toy.IsTouchable = true;
        Assert.True(toy.IsDraggable);
        Assert.False(toy.IsSwipeable);
    }

    [Fact]
    public void Others_can_ask_a_touchable_for_its_components()
    {
        ITouchable any = toy;
        Assert.True(any.TryGetComponent<BoxCollider>(out var box));
        Assert.Same(toy.Get<BoxCollider>(), box);
        Assert.False(any.TryGetComponent<Camera>(out _));
        Assert.Same(toy.Transform, any.transform);
    }

    [Fact]
    public void A_touchable_that_has_been_removed_hears_nothing_more()
    {
        toy.Remove();
        play.Wait(Time.FrameSeconds).Touch(PixelAt(0), 2);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void A_copy_of_a_touchable_in_play_hears_each_gesture_once()
    {
        var copy = toy.Object.Copy(at: new(3, 0, 0)).Get<TouchRecorder>()!;
        int taps = 0;
        copy.recorded = what => taps += what == "Tap" ? 1 : 0;
        play.Touch(PixelAt(3), 2);
        Assert.Equal(1, taps);
        Assert.Equal("", toy.TakeEvents());
    }

    sealed class Bell : AbstractTappable
    {
        public int rings;

        protected override void HandleTap() => rings++;
    }

    [Fact]
    public void A_tappable_answers_to_taps_only_whatever_the_scene_has_set()
    {
        var box = AddBox("Bell", 3);
        box.Add<MobbiTouchInput>(touch => touch.isSwipeable = true);
        var bell = box.Add<Bell>();
        Assert.True(bell.IsTappable);
        Assert.False(bell.IsLongPressable);
        Assert.False(bell.IsDraggable);
        Assert.False(bell.IsSwipeable);
        play.Touch(PixelAt(3), 2);
        Assert.Equal(1, bell.rings);
        play.Touch(PixelAt(3), 2, PixelAt(4));
        Assert.Equal(1, bell.rings);
    }

    [Fact]
    public void A_slow_press_is_a_tap_unless_somebody_has_answered_it()
    {
        const string Held = "touch begin, TouchBegin, press begin, LongPressBegin, press end 0.2, LongPressEnd 0.2, ";
        play.Touch(PixelAt(0), 30);
        Assert.Equal(Held + "tap, Tap, touch end, TouchEnd", toy.TakeEvents());
        toy.recorded = what =>
        {
            if (what == "press begin") Pointers.Fingers[0].CanClick = false;
        };
        play.Touch(PixelAt(0), 30);
        Assert.Equal(Held + "touch end, TouchEnd", toy.TakeEvents());
    }

    [Fact]
    public void A_finger_that_slips_has_tapped_what_can_only_be_tapped_unless_the_touch_was_ended()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        play.Touch(PixelAt(3), 2, PixelAt(3.2f));
        play.Touch(PixelAt(3), 30, PixelAt(3, .2f));
        Assert.Equal(2, bell.rings);
        int pointerId = play.Press(PixelAt(3));
        play.Move(pointerId, PixelAt(3.2f));
        bell.CancelDrag();
        play.Release(pointerId);
        Assert.Equal(2, bell.rings);
    }

    [Theory]
    [InlineData(.2f, 0, false, true)]
    [InlineData(.2f, .1f, false, true)]
    // It has been carried about, or onto a seat.
    [InlineData(1, 0, false, false)]
    [InlineData(.2f, 0, true, false)]
    public void What_can_be_dragged_is_tapped_too_by_a_finger_that_only_slips(float away, float back, bool isSeated, bool isTapped)
    {
        var cup = AddBox("Cup", 3).Add<BaseProp>();
        var seat = AddBox("Seat", -3).Add<AttachPoint>();
        List<string> told = [];
        cup.OnDragEnd += (_, _) =>
        {
            told.Add("let go");
            if (isSeated) cup.AttachToPoint(seat);
        };
        cup.OnTap += _ => told.Add("tapped");
        play.Touch(PixelAt(3), 2, PixelAt(3 + away), PixelAt(3 + back));
        Assert.Equal(isTapped ? ["let go", "tapped"] : ["let go"], told);
    }

    [Fact]
    public void Whoever_has_answered_as_the_drag_began_is_not_tapped_as_well()
    {
        toy.OnDragBegin += static (_, pointer) => pointer.CanClick = false;
        play.Touch(PixelAt(0), 2, PixelAt(.2f));
        Assert.DoesNotContain("tap", toy.TakeEvents());
    }

    [Fact]
    public void What_moves_on_under_a_slow_finger_has_been_tapped_and_what_is_switched_off_has_not()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        Press(() => bell.Transform.Position = new(6, 0, 0));
        Assert.Equal(1, bell.rings);
        bell.Transform.Position = new(3, 0, 0);
        Press(() =>
        {
            bell.IsTouchable = false;
            bell.IsTouchable = true;
        });
        Press(() => bell.Object.IsActive = false);
        Assert.Equal(1, bell.rings);

        void Press(Action meanwhile)
        {
            int pointerId = play.Press(PixelAt(3));
            play.Wait(.4f);
            meanwhile();
            play.Wait(.1f).Release(pointerId);
        }
    }

    [Fact]
    public void A_scene_can_have_something_begin_untouchable()
    {
        var bell = AddBox("Bell", 3).Add<Bell>(bell => bell.IsTouchable = false);
        play.Touch(PixelAt(3), 2);
        Assert.Equal(0, bell.rings);
        bell.IsTouchable = true;
        play.Touch(PixelAt(3), 2);
        Assert.Equal(1, bell.rings);
        Assert.Single(bell.GetAll<MobbiTouchInput>());
    }

    [Fact]
    public void Touches_allocate_nothing()
    {
        var quiet = AddBox("Quiet", 5).Add<Quiet>();
        Pointers.Press(1, PixelAt(5));
        for (int i = 0; i < 200; i++) Drag(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Drag(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(quiet.drags > 300);

        static void Drag(int i)
        {
            Pointers.Move(1, PixelAt(i % 10 * .3f));
            World.Step();
        }
    }

    sealed class Quiet : AbstractTouchable
    {
        public int drags;

        protected override void HandleDragUpdate(PointerEvent eventData) => drags++;
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("Toy", false)]
    [InlineData("Controller", false)]
    [InlineData("Passer-by", true)]
    public void Whatever_a_finger_comes_down_on_gives_a_little_and_taps_softly_unless_something_answers_for_it(string? speaker, bool taps)
    {
        new SceneObject("Place").Add<TouchFeedback>();
        var target = toy.Transform;
        toy.Object.Add<ModelRenderer>();
        var other = new SceneObject("Other");
        if (speaker == "Passer-by") other.Add<ModelRenderer>();
        if (speaker is not null) toy.OnTap += _ => Sound.Play("drum", speaker == "Toy" ? target : other.Transform);
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Assert.True(target.Position.Y < -.01f);
        Assert.Equal(taps, IsTapHeardAfterwards());
        play.Wait(.5f);
        Assert.Equal(Vector3.Zero, target.Position);
    }

    [Fact]
    public void What_answers_as_the_finger_comes_down_is_never_tapped_softly_as_well()
    {
        new SceneObject("Place").Add<TouchFeedback>();
        toy.Object.Add<ModelRenderer>();
        toy.recorded = what =>
        {
            if (what == "touch begin") Sound.Play("drum", toy.Transform);
        };
        // The clock of the sounds is not as exact in each step.
        for (int i = 0; i < 40; i++)
        {
            Pointers.Press(0, PixelAt(0));
            play.Wait(.1f);
            Assert.False(IsTapHeardAfterwards());
            play.Wait(.2f);
        }
    }

    [Fact]
    public void Whoever_is_lifted_or_dropped_cries_out_and_does_not_say_hello_first()
    {
        new SceneObject("Place").Add<TouchFeedback>();
        toy.Object.Add<ModelRenderer>();
        var figure = toy.Object.Add<Greeter>();
        Pointers.Press(0, PixelAt(0));
        Pointers.Move(0, PixelAt(1));
        play.Wait(.15f);
        Pointers.Release(0);
        play.Wait(.15f);
        Sound.Play("oof", toy.Transform);
        play.Wait(.3f);
        Assert.Equal(0, figure.greetings);
        play.Wait(1).Touch(PixelAt(0), 2).Wait(.15f);
        Assert.Equal(1, figure.greetings);
    }

    [Fact]
    public void What_hops_under_a_finger_is_not_held_down_by_the_touch()
    {
        new SceneObject("Place").Add<TouchFeedback>();
        toy.Object.Add<ModelRenderer>();
        toy.recorded = what =>
        {
            if (what == "touch begin") toy.Transform.Wobble();
        };
        Pointers.Press(0, PixelAt(0));
        play.Wait(.25f);
        Assert.True(toy.Transform.Position.Y > .2f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void Water_and_air_are_heard_at_a_tap_and_not_while_a_finger_moves_along_on_them(float way, bool taps)
    {
        new SceneObject("Place").Add<TouchFeedback>();
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Pointers.Move(0, PixelAt(way));
        play.Wait(.1f);
        Assert.Equal(taps, IsTapHeardAfterwards());
    }

    bool IsTapHeardAfterwards()
    {
        Pointers.Release(0);
        bool isHeard = false;
        for (int frame = 0; frame < 12; frame++)
        {
            play.Wait(Time.FrameSeconds);
            isHeard |= Sound.IsPlaying(TouchFeedback.Tap, toy.Transform);
        }
        return isHeard;
    }

    sealed class Greeter : Component, IGreeter
    {
        public int greetings;

        public bool Greet() => ++greetings > 0;
    }
}
