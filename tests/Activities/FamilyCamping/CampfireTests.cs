namespace Mobbi.FamilyCamping.Tests;

public sealed class CampfireTests
{
    readonly PlaySession play = Trip.ArriveAt("Campfire").Wait(4);

    static AC_Controller Night => AC_Controller.Instance!;

    static AC_MobbiHuman[] Campers => [Night.mom, Night.girl, Night.boy];

    [Fact]
    public void A_figure_picked_up_on_the_way_into_the_tent_can_hold_items_again()
    {
        play.Tap(Night.tent.Name).WaitUntil(static () => Campers.Any(static human => human.IsInTent), atMost: 8);
        var sleeper = Campers.Single(static human => human.IsInTent);

        play.Drag(sleeper.Name, new Vector3(-3, 1, -1.5f)).Wait(2);

        Assert.False(sleeper.IsInTent || Night.tent.IsOccupied);
        Assert.NotNull(sleeper.ItemHoldParent);
    }

    [Fact]
    public void Figures_do_not_enter_a_collapsed_tent()
    {
        var position = play.GetTouchPoint(Night.tent.Name);
        Night.tent.ToggleCollapse();
        play.Wait(1).Tap(position).Wait(5);
        Assert.DoesNotContain(Campers, static human => human.IsInTent);

        Night.tent.ToggleCollapse();
        play.Wait(1).Tap(position).WaitUntil(static () => Campers.Any(static human => human.IsInTent), atMost: 8);
    }

    [Fact]
    public void Leaving_the_scene_ends_the_song_and_puts_the_guitar_back()
    {
        play.Tap(Night.guitar.Name).WaitUntil(static () => Night.songTime, atMost: 10).Wait(2);

        play.LeaveAndReturn();

        Assert.False(Night.songTime);
        Assert.True(Night.guitar.IsAtOriginalPlace);
        Assert.DoesNotContain(Campers, static human => human.IsSinging || human.IsHoldingGuitar || human.HeldProp is not null);
    }

    [Fact]
    public void Releasing_the_guitar_during_a_scene_transition_starts_no_song()
    {
        string? tune = Sound.GetPlaylist().Current;
        int pointerId = play.Press(Night.guitar.Name);

        play.Tap("Left arrow").Release(pointerId).Wait(8);
        Assert.Equal(tune, Sound.GetPlaylist().Current);

        play.Tap("Right arrow").Wait(3).Tap(Night.guitar.Name).WaitUntil(static () => Night.songTime, atMost: 10);
    }

    [Fact]
    public void A_figure_stopped_on_the_way_to_the_guitar_can_be_sent_again()
    {
        play.Tap(Night.girl.Name).Wait(.4f).Drag(Night.guitar.Name, new Vector3(0, 1.2f, -1.5f)).Wait(2);
        Assert.False(Night.songTime);

        play.Tap(Night.girl.Name).WaitUntil(static () => Night.songTime, atMost: 10);
    }

    [Fact]
    public void A_figure_released_while_it_moves_onto_the_stump_sits_down()
    {
        int pointerId = play.Press(Night.girl.Name);
        var from = play.GetTouchPoint(Night.girl.Name);
        var to = ((Target)Night.stump.Transform.Position.Add(y: .6f)).Pixel!.Value;
        for (float progress = 0; progress <= 1 && !Night.stump.IsReserved; progress += .02f)
            play.Move(pointerId, Vector2.Lerp(from, to, progress), Time.FrameSeconds);
        Assert.True(Night.stump.IsReserved);

        play.Release(pointerId).Wait(1);

        Assert.Same(Night.girl, Night.stump.Snapped);
        Assert.False(Night.stump.IsReserved);
    }

    [Fact]
    public void Tapping_the_float_pulls_in_the_fish_that_has_bitten()
    {
        bool isCaught = false;
        Night.dad.OnPullCatchEvent += _ => isCaught = true;
        play.Tap(Night.dad.Name).WaitUntil(static () => Night.dad.HasBite, atMost: 12).Wait(1);

        play.Tap("Float").Wait(1);

        Assert.True(isCaught);
    }
}
