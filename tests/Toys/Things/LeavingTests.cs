using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;

namespace Toybox.Toys.Tests.Things;

public class LeavingTests
{
    [Fact]
    public void Nothing_that_lies_over_the_picture_follows_the_child_to_the_next_place()
    {
        PlaySet.Register("Party", () => new Party(), ("Garden", () => new Garden()), ("Yard", () => new Yard()));
        var play = PlaySession.Open("Party").Wait(3);
        var wish = play.Find<PictureBubble>("Wish");
        var lens = play.Find<ScreenSplat>("ScreenSplat");
        var volley = play.Find<CelebrationEffect>("CelebrationEffect");
        wish.Show(ParticleArt.Ring);
        wish.largeCopy!.Open();
        volley.Emit(40);
        play.Wait(1);
        Assert.True(wish.largeCopy.IsOpen && lens.TrySplat(ScreenSplat.MudColor));

        play.Tap("Right arrow").Wait(1);

        Assert.False(wish.largeCopy.IsOpen || lens.IsShowing || lens.TrySplat(ScreenSplat.MudColor));
        Assert.Empty(volley.Transform.Children);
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
            Add<ScreenSplat>().transitionData = Data;
            Add<CelebrationEffect>().transitionData = Data;
        }
    }

    sealed class Yard : SubScene
    {
        protected override void Build() { }
    }
}
