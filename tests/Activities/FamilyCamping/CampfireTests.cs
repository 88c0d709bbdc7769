namespace Mobbi.FamilyCamping.Tests;

public sealed class CampfireTests
{
    readonly PlaySession play = CampingTestScene.Open("Campfire").Wait(4);

    static AC_Controller Controller => AC_Controller.Instance!;

    static AC_MobbiHuman[] Campers => [Controller.mom, Controller.girl, Controller.boy];

    [Fact]
    public void A_figure_picked_up_on_the_way_into_the_tent_can_hold_items_again()
    {
        play.Tap(Controller.tent.Name).WaitUntil(static () => Campers.Any(static human => human.IsInTent), timeout: 8);
        var sleeper = Campers.Single(static human => human.IsInTent);

        play.Drag(sleeper.Name, new Vector3(-3, 1, -1.5f)).Wait(2);

        Assert.False(sleeper.IsInTent);
        Assert.False(Controller.tent.IsOccupied);
        Assert.NotNull(sleeper.ItemHoldParent);
    }

    [Fact]
    public void Figures_do_not_enter_a_collapsed_tent()
    {
        var position = play.GetTouchPoint(Controller.tent.Name);
        Controller.tent.ToggleCollapse();
        play.Wait(1).Tap(position).Wait(5);
        Assert.DoesNotContain(Campers, static human => human.IsInTent);

        Controller.tent.ToggleCollapse();
        play.Wait(1).Tap(position).WaitUntil(static () => Campers.Any(static human => human.IsInTent), timeout: 8);
    }

    [Fact]
    public void Tent_opens_for_a_figure_that_joins_a_sleeping_one()
    {
        play.Tap(Controller.tent.Name).WaitUntil(static () => Controller.tent.IsOccupied, timeout: 8);

        play.Drag(Controller.girl.Name, Controller.tent.entrancePeg.Transform.Position.Add(y: .8f));
        Assert.True(Controller.girl.IsInTent);
        Assert.False(Controller.tent.tentRenderer.IsEnabled);

        play.WaitUntil(static () => Controller.tent.IsOccupant(Controller.girl), timeout: 8).Wait(.1f);
        Assert.True(Controller.tent.tentRenderer.IsEnabled);
    }

    [Fact]
    public void Leaving_the_scene_ends_the_song_and_puts_the_guitar_back()
    {
        play.Tap(Controller.guitar.Name).WaitUntil(static () => Controller.songTime, timeout: 10).Wait(2);

        play.LeaveAndReturn();

        Assert.False(Controller.songTime);
        Assert.True(Controller.guitar.IsOnStand);
        Assert.DoesNotContain(Campers, static human => human.IsSinging || human.IsHoldingGuitar || human.HeldProp is not null);
    }

    [Fact]
    public void Releasing_the_guitar_during_a_scene_transition_starts_no_song()
    {
        string? tune = Sound.GetPlaylist().CurrentName;
        var finger = play.Touch(Controller.guitar.Name);

        play.Tap("Left arrow");
        finger.Lift().Wait(8);
        Assert.Equal(tune, Sound.GetPlaylist().CurrentName);

        play.Tap("Right arrow").Wait(3).Tap(Controller.guitar.Name).WaitUntil(static () => Controller.songTime, timeout: 10);
    }

    [Fact]
    public void A_figure_stopped_on_the_way_to_the_guitar_can_be_sent_again()
    {
        play.Tap(Controller.girl.Name).Wait(.4f).Drag(Controller.guitar.Name, new Vector3(0, 1.2f, -1.5f)).Wait(2);
        Assert.False(Controller.songTime);

        play.Tap(Controller.girl.Name).WaitUntil(static () => Controller.songTime, timeout: 10);
    }

    [Fact]
    public void A_figure_released_while_it_moves_onto_the_stump_sits_down()
    {
        var finger = play.Touch(Controller.girl.Name);
        DragUntil(finger, GetPixel(Controller.stump.Transform.Position.Add(y: .6f)), static () => Controller.stump.IsReserved);
        Assert.True(Controller.stump.IsReserved);

        finger.Lift().Wait(1);

        Assert.Same(Controller.girl, Controller.stump.Snapped);
        Assert.False(Controller.stump.IsReserved);
    }

    [Fact]
    public void A_tap_with_a_sliding_finger_sends_a_figure_to_the_guitar() =>
        play.TapWithSlidingFinger(Controller.boy.Name).WaitUntil(static () => Controller.songTime, timeout: 8);

    [Fact]
    public void An_imprecise_tap_on_the_figure_on_the_stump_starts_a_song()
    {
        play.Touch(Controller.girl.Name).MoveTo(Controller.stump.Transform.Position.Add(y: .6f)).Lift().Wait(1);
        Assert.Same(Controller.girl, Controller.stump.Snapped);

        play.TapWithSlidingFinger(Controller.girl.Name).WaitUntil(static () => Controller.songTime, timeout: 5);
    }

    [Fact]
    public void Taps_with_a_sliding_finger_on_the_guitar_start_a_song_and_do_not_interrupt_it()
    {
        string guitar = Controller.guitar.Name;
        play.TapWithSlidingFinger(guitar).WaitUntil(static () => Controller.songTime, timeout: 10).Wait(1);

        play.TapWithSlidingFinger(guitar).Wait(1);

        Assert.True(Controller.songTime);
    }

    [Fact]
    public void Tapping_the_float_pulls_in_the_fish_that_has_bitten()
    {
        bool isCaught = false;
        Controller.dad.OnPullCatchEvent += _ => isCaught = true;
        play.Tap(Controller.dad.Name).WaitUntil(static () => Controller.dad.HasBite, timeout: 12).Wait(1);

        play.Tap("Float").Wait(1);

        Assert.True(isCaught);
    }

    static Vector2 GetPixel(Vector3 position) => ((Target)position).Pixel!.Value;

    /// <summary>Drags the girl slowly towards a target until a condition is true.</summary>
    void DragUntil(TestFinger finger, Vector2 target, Func<bool> condition)
    {
        var start = play.GetTouchPoint(Controller.girl.Name);
        for (float progress = 0; progress <= 1 && !condition(); progress += .02f)
            finger.MoveTo(Vector2.Lerp(start, target, progress), Time.FrameSeconds);
    }
}
