using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests.Things;

public sealed class CurtainTransitionTests
{
    sealed class Forest : ActivityScene
    {
        protected override void Build() { }
    }

    sealed class Glade : SubScene
    {
        protected override void Build()
        {
            Add(Toy.Animal("cow"), new(1, 0, 0)).AddTapResponse(sound: "cow");
            CurtainTransition.Create<CurtainTransition>(AddCanvas("Curtain", new(1280, 720), distance: 3), CurtainStyle.Trees);
        }
    }

    [Fact]
    public void Closed_curtain_covers_the_scene_and_blocks_touches_until_the_player_leaves()
    {
        PlaySet.Register("Wood", static () => new Forest(), ("Glade", static () => new Glade()), ("Brook", static () => new Glade()));
        var play = PlaySession.Open("Wood").Wait(1);
        var curtain = Scenes.FindAll<CurtainTransition>(includeInactive: true)[0];
        Assert.False(curtain.Object.IsActive);

        curtain.Close(1);
        play.Wait(.3f);
        Assert.True(IsCovered(curtain, 0));
        Assert.False(IsCovered(curtain, .5f));
        Assert.True(IsCovered(curtain, 1));

        play.Wait(1);
        Assert.All(Enumerable.Range(0, 21), i => Assert.True(IsCovered(curtain, i / 20f)));
        Assert.Throws<PlayException>(() => play.Tap("cow"));

        play.Tap("Right arrow").Wait(2).Tap("Left arrow").Wait(2);
        Assert.False(curtain.Object.IsActive);
        Assert.Equal(0, curtain.ClosedAmount);

        play.Tap("cow");
    }

    [Fact]
    public void Raised_curtain_can_be_opened()
    {
        PlaySet.Register("Wood", static () => new Forest(), ("Glade", static () => new Glade()));
        var play = PlaySession.Open("Wood").Wait(1);
        var curtain = Scenes.FindAll<CurtainTransition>(includeInactive: true)[0];

        curtain.Rise(1);
        play.Wait(1.1f);
        Assert.Equal(1, curtain.ClosedAmount);
        Assert.Equal(default(Vector2), curtain.container.AnchoredPosition);

        curtain.Open(1);
        play.Wait(1.1f);
        Assert.False(curtain.Object.IsActive);
    }

    static bool IsCovered(CurtainTransition curtain, float fractionOfWidth)
    {
        var position = new Vector2(fractionOfWidth * (Screen.Width - 1), Screen.Height / 2);
        return new[] { curtain.leftHalf, curtain.rightHalf }.Any(half => half.Object.IsActive && half.Contains(position));
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1680)]
    public void Closed_curtain_covers_the_scene_at_any_aspect_ratio(int width)
    {
        PlaySet.Register("Wood", static () => new Forest(), ("Glade", static () => new Glade()));
        var play = PlaySession.Open("Wood").Wait(1);
        Screen.Resize(width, height: 720);
        var curtain = Scenes.FindAll<CurtainTransition>(includeInactive: true)[0];
        curtain.Close(.1f);
        play.Wait(.5f);
        Vector2[] corners = [new(1, 1), new(1, 719), new(width - 1, 1), new(width - 1, 719)];
        Assert.All(corners, corner => Assert.True(curtain.leftHalf.Contains(corner) || curtain.rightHalf.Contains(corner)));
    }
}
