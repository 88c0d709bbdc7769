using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class GreeterTests : TouchTestBase
{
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

    [Fact]
    public void Tap_on_the_background_is_heard()
    {
        TouchBackground(endX: 0);
        Assert.True(ReleaseAndListenForTap());
    }

    [Fact]
    public void Finger_that_moves_across_the_background_is_not_heard()
    {
        TouchBackground(endX: 2);
        Assert.False(ReleaseAndListenForTap());
    }

    void TouchBackground(float endX)
    {
        new SceneObject(name: "Place").Add<TouchFeedback>();
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Pointers.Move(0, PixelAt(endX));
        play.Wait(.1f);
    }

    sealed class Greeter : Component, IGreeter
    {
        public int greetings;

        public bool Greet()
        {
            greetings++;
            return true;
        }
    }
}
