using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureGuitarTests : FigureFixture
{
    const float GuitarX = 3;

    [Fact]
    public void Figure_plays_the_guitar_once_the_finger_has_released_it()
    {
        AddGuitar();

        var finger = play.Touch("Guitar").MoveTo("BothHands").Wait(.3f);
        Assert.True(leo.IsHoldingTwoHandedProp);
        Assert.Equal("Idle", leo.StateName());

        finger.Lift();
        Assert.Equal("PlayingGuitar", leo.StateName());
        Assert.True(leo.animator.GetBool(AnimationId.IsPlayingGuitarId));
    }

    [Fact]
    public void Figure_stops_playing_when_its_guitar_is_taken_away()
    {
        var guitar = GiveGuitar();

        guitar.Release();

        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.animator.GetBool(AnimationId.IsPlayingGuitarId));
    }

    [Fact]
    public void Guitar_that_is_taken_away_returns_to_its_place()
    {
        var guitar = GiveGuitar();

        guitar.Release();
        play.Wait(.5f);

        Assert.Equal(new(GuitarX, 0, 0), guitar.Transform.Position);
    }

    [Fact]
    public void Figure_plays_the_guitar_again_when_it_gets_it_back()
    {
        var guitar = GiveGuitar();
        guitar.Release();
        play.Wait(.5f);

        leo.Hand(BothHands).Attach(guitar);

        Assert.Equal("PlayingGuitar", leo.StateName());
    }

    [Fact]
    public void Lifted_figure_plays_the_guitar_when_both_fingers_have_released_them()
    {
        var (guitarFinger, figureFinger) = LiftFigureWithHeldGuitar();

        guitarFinger.Lift().Wait(.1f);
        figureFinger.Lift().Wait(3);

        Assert.Equal(0, leo.Transform.Position.Y, .01f);
        Assert.Equal("PlayingGuitar", leo.StateName());
    }

    [Fact]
    public void Lifted_figure_comes_down_without_a_guitar_that_was_taken_away()
    {
        var (guitarFinger, figureFinger) = LiftFigureWithHeldGuitar();

        guitarFinger.MoveTo(FlatTestScene.PixelAt(4, 1), seconds: .3f).Lift().Wait(.1f);
        figureFinger.Lift().Wait(3);

        Assert.Equal(0, leo.Transform.Position.Y, .01f);
        Assert.Equal("Idle", leo.StateName());
    }

    // Holds a guitar in the hands of the figure with one finger, and lifts the figure with another one.
    (TestFinger Guitar, TestFinger Figure) LiftFigureWithHeldGuitar()
    {
        AddGuitar();

        var guitarFinger = play.Touch("Guitar").MoveTo("BothHands").Wait(.3f);
        var figureFinger = play.Touch(FlatTestScene.PixelAt(0, .1f)).MoveTo(FlatTestScene.PixelAt(0, 2.5f), seconds: .3f).Wait(.2f);
        Assert.Equal("Dragging", leo.StateName());
        return (guitarFinger, figureFinger);
    }

    BaseProp AddGuitar()
    {
        var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands, GuitarX);
        guitar.AddAttachPoint(leo.Hand(BothHands));
        return guitar;
    }

    // Drags a guitar into the hands of the figure, which begins to play.
    BaseProp GiveGuitar()
    {
        var guitar = AddGuitar();
        play.Drag("Guitar", onto: "BothHands", holdSeconds: .3f);
        Assert.Equal("PlayingGuitar", leo.StateName());
        return guitar;
    }
}
