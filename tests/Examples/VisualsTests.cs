using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class VisualsTests
{
    public VisualsTests() => Examples.Register();

    [Fact]
    public void A_muddy_dog_comes_clean_under_the_hose()
    {
        var play = Play.Open("Examples/Lake life");
        var coat = Scenes.FindObject("Muddy dog")!.Get<Renderer>()!.Values;
        Assert.Equal(1, coat.Number(Surface.DirtAmount));
        play.Run(9);
        Assert.True(coat.Number(Surface.DirtAmount) < .1f);
        play.Tap("Hose girl").Run(15);
        Assert.True(coat.Number(Surface.DirtAmount) > .3f);
    }

    [Fact]
    public void The_camera_hands_out_a_photo_that_goes_when_it_is_touched()
    {
        var play = Play.Open("Examples/Photo corner");
        play.Run(4);
        Assert.Single(Scenes.FindAll<RenderTexturePhoto>());
        play.Tap("Album").Run(1.5f);
        Assert.Empty(Scenes.FindAll<RenderTexturePhoto>());
    }
}
