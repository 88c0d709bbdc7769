using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TouchFeedbackTests : TouchTestBase
{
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
}
