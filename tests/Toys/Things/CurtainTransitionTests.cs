using Toybox.Toys.Effects;

namespace Toybox.Toys.Tests.Things;

public sealed class CurtainTransitionTests
{
    readonly PlaySession play = CurtainStage.Open();
    readonly CurtainTransition curtain = CurtainStage.FindCurtain();

    [Fact]
    public void Curtain_closes_from_both_sides()
    {
        Assert.False(curtain.Object.IsActive);

        curtain.Close(1);
        play.Wait(.3f);

        Assert.Equal([true, false, true], new[] { 0, .5f, 1 }.Select(IsCovered));
    }

    [Fact]
    public void Closed_curtain_covers_the_scene_and_blocks_touches()
    {
        curtain.Close(1);
        play.Wait(1.3f);

        Assert.All(Enumerable.Range(0, 21), i => Assert.True(IsCovered(i / 20f)));
        Assert.Throws<PlayException>(() => play.Tap("cow"));
    }

    [Fact]
    public void Curtain_is_open_again_when_the_player_returns()
    {
        curtain.Close(1);
        play.Wait(1.3f);

        play.Tap("Right arrow").Wait(2).Tap("Left arrow").Wait(2);

        Assert.False(curtain.Object.IsActive);
        Assert.Equal(0, curtain.ClosedAmount);
        play.Tap("cow");
    }

    [Fact]
    public void Raised_curtain_can_be_opened()
    {
        curtain.Rise(1);
        play.Wait(1.1f);
        Assert.Equal(1, curtain.ClosedAmount);
        Assert.Equal(default(Vector2), curtain.container.AnchoredPosition);

        curtain.Open(1);
        play.Wait(1.1f);
        Assert.False(curtain.Object.IsActive);
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1680)]
    public void Closed_curtain_covers_the_scene_at_any_aspect_ratio(int width)
    {
        Screen.Resize(width, height: 720);
        curtain.Close(.1f);
        play.Wait(.5f);
        Vector2[] corners = [new(1, 1), new(1, 719), new(width - 1, 1), new(width - 1, 719)];
        Assert.All(corners, corner => Assert.True(curtain.leftHalf.Contains(corner) || curtain.rightHalf.Contains(corner)));
    }

    bool IsCovered(float fractionOfWidth)
    {
        var position = new Vector2(fractionOfWidth * (Screen.Width - 1), Screen.Height / 2);
        return new[] { curtain.leftHalf, curtain.rightHalf }.Any(half => half.Object.IsActive && half.Contains(position));
    }
}
