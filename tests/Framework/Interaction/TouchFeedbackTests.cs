using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchFeedbackTests : TouchTestBase
{
    [Fact]
    public void Touched_object_yields_and_makes_a_soft_sound()
    {
        EnableTouchFeedback();
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Assert.True(toy.Transform.Position.Y < -.01f);
        Assert.True(ReleaseAndListenForTap());

        play.Wait(.5f);
        Assert.Equal(Vector3.Zero, toy.Transform.Position);
    }

    [Fact]
    public void Object_that_answers_with_a_sound_makes_no_soft_sound() => Assert.False(TapAndListen(answerFrom: toy.Transform));

    [Fact]
    public void Sound_of_an_invisible_object_counts_as_an_answer() =>
        Assert.False(TapAndListen(answerFrom: new SceneObject(name: "Controller").Transform));

    [Fact]
    public void Sound_of_another_visible_object_is_no_answer()
    {
        var passerBy = new SceneObject(name: "Passer-by");
        passerBy.Add<ModelRenderer>();

        Assert.True(TapAndListen(answerFrom: passerBy.Transform));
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
        // Repeats the test, because the precision of the sound clock varies between steps.
        for (int i = 0; i < Attempts; i++)
        {
            Pointers.Press(0, PixelAt(0));
            play.Wait(.1f);
            Assert.False(ReleaseAndListenForTap());
            play.Wait(.2f);
        }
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

    // Taps the toy, which makes another object play a sound, and returns whether the soft tap sound plays, too.
    bool TapAndListen(Transform answerFrom)
    {
        EnableTouchFeedback();
        toy.OnTap += _ => Sound.Play("drum", answerFrom);
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        return ReleaseAndListenForTap();
    }

    // Touches the toy while it has no image, so that it counts as a part of the background.
    void TouchBackground(float endX)
    {
        new SceneObject(name: "Place").Add<TouchFeedback>();
        Pointers.Press(0, PixelAt(0));
        play.Wait(.1f);
        Pointers.Move(0, PixelAt(endX));
        play.Wait(.1f);
    }
}
