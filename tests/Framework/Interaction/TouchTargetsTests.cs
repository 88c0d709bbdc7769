using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchTargetsTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TouchRecorder toy = AddBox("Toy").Add<TouchRecorder>();

    void EnableTouchFeedback()
    {
        new SceneObject(name: "Place").Add<TouchFeedback>();
        toy.Object.Add<ModelRenderer>();
    }

    [Fact]
    public void Every_gesture_raises_its_event_before_it_calls_its_handler()
    {
        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("touch begin, TouchBegin, tap, Tap, touch end, TouchEnd", toy.TakeEvents());

        play.Touch(PixelAt(0), frames: 30, PixelAt(1));
        Assert.Equal("touch begin, TouchBegin, press begin, LongPressBegin, press end 0.5, LongPressEnd 0.5, drag begin, DragBegin, "
            + "drag update, DragUpdate, drag end, DragEnd, touch end, TouchEnd", toy.TakeEvents());

        toy.IsSwipeable = true;
        play.Touch(PixelAt(0), frames: 2, PixelAt(0, 3));
        Assert.Equal("touch begin, TouchBegin, swipeup 300, SwipeUp 300, touch end, TouchEnd", toy.TakeEvents());

        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOn(1);
        toy.Get<MobbiTouchInput>()!.TriggerItemDraggedOff(1);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Object_that_becomes_untouchable_during_a_drag_receives_the_end_and_nothing_more()
    {
        toy.recorded = entry =>
        {
            if (entry == "drag update") toy.IsTouchable = false;
        };

        play.Touch(PixelAt(0), frames: 2, PixelAt(1), PixelAt(2));
        Assert.Equal("touch begin, TouchBegin, drag begin, DragBegin, drag update, drag end, DragEnd, touch end, TouchEnd, DragUpdate",
            toy.TakeEvents());

        play.Touch(PixelAt(0), frames: 2);
        Assert.Equal("", toy.TakeEvents());

        toy.recorded = null;
        toy.IsTouchable = true;
        play.Touch(PixelAt(0), frames: 2);
        Assert.StartsWith("touch begin", toy.TakeEvents());
    }

    [Fact]
    public void Object_that_becomes_draggable_is_no_longer_swipeable_even_after_it_was_untouchable()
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
    public void Touchable_gives_access_to_its_components()
    {
        ITouchable touchable = toy;
        Assert.True(touchable.TryGetComponent<BoxCollider>(out var box));
        Assert.Same(toy.Get<BoxCollider>(), box);
        Assert.False(touchable.TryGetComponent<Camera>(out _));
        Assert.Same(toy.Transform, touchable.transform);
    }

    [Fact]
    public void Removed_touchable_receives_no_events()
    {
        toy.Remove();
        play.Wait(Time.FrameSeconds).Touch(PixelAt(0), frames: 2);
        Assert.Equal("", toy.TakeEvents());
    }

    [Fact]
    public void Copy_of_a_touchable_receives_each_gesture_once()
    {
        var copy = toy.Object.Copy(position: new(3, 0, 0)).Get<TouchRecorder>()!;
        int taps = 0;
        copy.recorded = entry => taps += entry == "Tap" ? 1 : 0;
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(1, taps);
        Assert.Equal("", toy.TakeEvents());
    }

    sealed class Bell : AbstractTappable
    {
        public int rings;

        protected override void HandleTap() => rings++;
    }

    [Fact]
    public void Tappable_accepts_only_taps_whatever_the_scene_has_enabled()
    {
        var box = AddBox("Bell", 3);
        box.Add<MobbiTouchInput>(touch => touch.isSwipeable = true);
        var bell = box.Add<Bell>();
        Assert.True(bell.IsTappable);
        Assert.False(bell.IsLongPressable);
        Assert.False(bell.IsDraggable);
        Assert.False(bell.IsSwipeable);

        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(1, bell.rings);

        play.Touch(PixelAt(3), frames: 2, PixelAt(4));
        Assert.Equal(1, bell.rings);
    }

    [Fact]
    public void Long_press_is_also_a_tap_unless_it_was_handled()
    {
        const string LongPressEvents = "touch begin, TouchBegin, press begin, LongPressBegin, press end 0.2, LongPressEnd 0.2, ";
        play.Touch(PixelAt(0), frames: 30);
        Assert.Equal(LongPressEvents + "tap, Tap, touch end, TouchEnd", toy.TakeEvents());

        toy.recorded = entry =>
        {
            if (entry == "press begin") Pointers.Fingers[0].CanClick = false;
        };
        play.Touch(PixelAt(0), frames: 30);
        Assert.Equal(LongPressEvents + "touch end, TouchEnd", toy.TakeEvents());
    }

    [Fact]
    public void Short_drag_on_a_tappable_is_a_tap_unless_the_touch_was_cancelled()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        play.Touch(PixelAt(3), frames: 2, PixelAt(3.2f));
        play.Touch(PixelAt(3), frames: 30, PixelAt(3, .2f));
        Assert.Equal(2, bell.rings);

        var finger = play.Touch(PixelAt(3)).MoveTo(PixelAt(3.2f));
        bell.CancelDrag();
        finger.Lift();
        Assert.Equal(2, bell.rings);
    }

    [Theory]
    [InlineData(.2f, 0, false, true)]
    [InlineData(.2f, .1f, false, true)]
    // The cup is carried away or put on a seat.
    [InlineData(1, 0, false, false)]
    [InlineData(.2f, 0, true, false)]
    public void Short_drag_on_a_draggable_object_is_also_a_tap(float distance, float endDistance, bool isSeated, bool isTapped)
    {
        var cup = AddBox("Cup", 3).Add<BaseProp>();
        var seat = AddBox("Seat", -3).Add<AttachPoint>();
        List<string> events = [];
        cup.OnDragEnd += (_, _) =>
        {
            events.Add("let go");
            if (isSeated) cup.AttachToPoint(seat);
        };
        cup.OnTap += _ => events.Add("tapped");

        play.Touch(PixelAt(3), frames: 2, PixelAt(3 + distance), PixelAt(3 + endDistance));
        Assert.Equal(isTapped ? ["let go", "tapped"] : ["let go"], events);
    }

    [Fact]
    public void Drag_that_was_handled_at_its_beginning_is_no_tap()
    {
        toy.OnDragBegin += static (_, pointer) => pointer.CanClick = false;
        play.Touch(PixelAt(0), frames: 2, PixelAt(.2f));
        Assert.DoesNotContain("tap", toy.TakeEvents());
    }

    [Fact]
    public void Long_press_taps_an_object_that_moves_away_but_not_one_that_is_disabled()
    {
        var bell = AddBox("Bell", 3).Add<Bell>();
        PressWhile(() => bell.Transform.Position = new(6, 0, 0));
        Assert.Equal(1, bell.rings);

        bell.Transform.Position = new(3, 0, 0);
        PressWhile(() =>
        {
            bell.IsTouchable = false;
            bell.IsTouchable = true;
        });
        PressWhile(() => bell.Object.IsActive = false);
        Assert.Equal(1, bell.rings);

        void PressWhile(Action action)
        {
            var finger = play.Touch(PixelAt(3));
            play.Wait(.4f);
            action();
            finger.Wait(.1f).Lift();
        }
    }

    [Fact]
    public void Object_can_be_untouchable_from_the_start()
    {
        var bell = AddBox("Bell", 3).Add<Bell>(bell => bell.IsTouchable = false);
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(0, bell.rings);

        bell.IsTouchable = true;
        play.Touch(PixelAt(3), frames: 2);
        Assert.Equal(1, bell.rings);
        Assert.Single(bell.GetAll<MobbiTouchInput>());
    }

    [Fact]
    public void Touches_allocate_nothing()
    {
        var counter = AddBox("Quiet", 5).Add<DragCounter>();
        Pointers.Press(1, PixelAt(5));
        for (int i = 0; i < 200; i++) Drag(i);
        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Drag(i);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);
        Assert.True(counter.drags > 300);

        static void Drag(int i)
        {
            Pointers.Move(1, PixelAt(i % 10 * .3f));
            World.Step();
        }
    }

    sealed class DragCounter : AbstractTouchable
    {
        public int drags;

        protected override void HandleDragUpdate(PointerEvent eventData) => drags++;
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData("Toy", false)]
    [InlineData("Controller", false)]
    [InlineData("Passer-by", true)]
    public void Touched_object_yields_and_makes_a_soft_sound_unless_another_sound_answers(string? soundSource, bool isTapHeard)
    {
        EnableTouchFeedback();
        var target = toy.Transform;
        if (soundSource is not null)
        {
            var source = GetSoundSource(soundSource);
            toy.OnTap += _ => Sound.Play("drum", source);
        }
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Assert.True(target.Position.Y < -.01f);
        Assert.Equal(isTapHeard, IsTapHeardAfterwards());

        play.Wait(.5f);
        Assert.Equal(Vector3.Zero, target.Position);
    }

    Transform GetSoundSource(string name)
    {
        if (name == "Toy") return toy.Transform;
        var source = new SceneObject(name);
        bool isVisible = name == "Passer-by";
        if (isVisible) source.Add<ModelRenderer>();
        return source.Transform;
    }

    [Fact]
    public void Object_that_makes_a_sound_when_the_finger_comes_down_never_makes_the_soft_tap_sound()
    {
        const int Attempts = 40;
        EnableTouchFeedback();
        toy.recorded = entry =>
        {
            if (entry == "touch begin") Sound.Play("drum", toy.Transform);
        };
        // The test is repeated, because the sound clock is not equally exact in every step.
        for (int i = 0; i < Attempts; i++)
        {
            Pointers.Press(0, PixelAt(0));
            play.Wait(.1f);
            Assert.False(IsTapHeardAfterwards());
            play.Wait(.2f);
        }
    }

    [Fact]
    public void Figure_greets_when_it_is_tapped_but_not_when_it_is_lifted()
    {
        EnableTouchFeedback();
        var figure = toy.Object.Add<Greeter>();
        Pointers.Press(0, PixelAt(0));
        Pointers.Move(0, PixelAt(1));
        play.Wait(.15f);
        Pointers.Release(0);
        play.Wait(.15f);
        Sound.Play("oof", toy.Transform);
        play.Wait(.3f);
        Assert.Equal(0, figure.greetings);

        play.Wait(1).Touch(PixelAt(0), frames: 2).Wait(.15f);
        Assert.Equal(1, figure.greetings);
    }

    [Fact]
    public void Object_that_hops_when_it_is_touched_is_not_held_down()
    {
        EnableTouchFeedback();
        toy.recorded = entry =>
        {
            if (entry == "touch begin") toy.Transform.Wobble();
        };
        Pointers.Press(0, PixelAt(0));
        play.Wait(.25f);

        Assert.True(toy.Transform.Position.Y > .2f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void Tap_on_the_background_is_heard_but_a_moving_finger_is_not(float distance, bool isTapHeard)
    {
        new SceneObject(name: "Place").Add<TouchFeedback>();
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Pointers.Move(0, PixelAt(distance));
        play.Wait(.1f);
        Assert.Equal(isTapHeard, IsTapHeardAfterwards());
    }

    bool IsTapHeardAfterwards()
    {
        Pointers.Release(0);
        bool isHeard = false;
        for (int frame = 0; frame < 12; frame++)
        {
            play.Wait(Time.FrameSeconds);
            isHeard |= Sound.IsPlaying(TouchFeedback.TapSound, toy.Transform);
        }
        return isHeard;
    }

    sealed class Greeter : Component, IGreeter
    {
        public int greetings;

        public bool Greet() => ++greetings > 0;
    }
}
