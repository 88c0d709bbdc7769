using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Things;

public class LeavingTests
{
    [Fact]
    public void Effects_in_front_of_the_camera_end_when_the_player_leaves_the_scene()
    {
        PlaySet.Register("Party", () => new Party(), ("Garden", () => new Garden()), ("Yard", () => new Yard()));
        var play = PlaySession.Open("Party").Wait(3);
        var bubble = play.Find<PictureBubble>("Wish");
        var splat = play.Find<ScreenSplat>("ScreenSplat");
        var celebration = play.Find<CelebrationEffect>("CelebrationEffect");
        bubble.Show(ParticleArt.Ring);
        bubble.largeCopy!.Open();
        celebration.Emit(40);
        play.Wait(1);
        Assert.True(bubble.largeCopy.IsOpen);
        Assert.True(splat.TrySplat(ScreenSplat.MudColor));

        play.Tap("Right arrow").Wait(1);

        Assert.False(bubble.largeCopy.IsOpen);
        Assert.False(splat.IsShowing);
        Assert.False(splat.TrySplat(ScreenSplat.MudColor));
        Assert.Empty(celebration.Transform.Children);
    }

    sealed class Party : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class Garden : SubScene
    {
        protected override void Build()
        {
            Add("Wish").AddThoughtBubble<PictureBubble>().AddLargeCopy<LargeBubble>();
            Add<ScreenSplat>().transitionData = ViewSettings;
            Add<CelebrationEffect>().transitionData = ViewSettings;
        }
    }

    sealed class Yard : SubScene
    {
        protected override void Build() { }
    }
}
