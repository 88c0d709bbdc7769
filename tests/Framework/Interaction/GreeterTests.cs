using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class GreeterTests : TouchTestBase
{
    // Maximum delay between a touch and the greeting, in seconds. A lifted figure greets later, because it may first make a sound of its
    // own.
    const float GreetingSeconds = .15f;
    const float LiftedGreetingSeconds = .4f;

    readonly Greeter figure;

    public GreeterTests()
    {
        EnableTouchFeedback();
        figure = toy.Object.Add<Greeter>();
    }

    [Fact]
    public void Tapped_figure_greets()
    {
        play.Touch(PixelAt(0), frames: 2).Wait(GreetingSeconds);

        Assert.Equal(1, figure.greetings);
    }

    [Fact]
    public void Lifted_figure_greets_if_it_makes_no_sound()
    {
        LiftFigure().Wait(LiftedGreetingSeconds);

        Assert.Equal(1, figure.greetings);
    }

    [Fact]
    public void Lifted_figure_that_makes_a_sound_does_not_greet()
    {
        // The sound comes .3 seconds after the touch.
        play.Touch(PixelAt(0)).MoveTo(PixelAt(1), seconds: 0).Wait(GreetingSeconds).Lift().Wait(.1f);

        Sound.Play("oof", toy.Transform);
        play.Wait(LiftedGreetingSeconds);

        Assert.Equal(0, figure.greetings);
    }

    [Fact]
    public void Figure_that_has_made_a_sound_greets_at_the_next_tap()
    {
        LiftFigure();
        Sound.Play("oof", toy.Transform);
        play.Wait(1);

        play.Touch(PixelAt(0), frames: 2).Wait(GreetingSeconds);

        Assert.Equal(1, figure.greetings);
    }

    PlaySession LiftFigure() => play.Touch(PixelAt(0)).MoveTo(PixelAt(1), seconds: 0).Lift();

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
