using Mobbi.Tottle;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class PropInHandTests : PropFixture
{
    [Fact]
    public void Hand_accepts_only_a_matching_prop_and_only_while_it_is_free()
    {
        var leo = TestFigures.Create<MobbiTottle>(name: "Leo");
        var left = leo.Hand(LeftHand);
        var right = leo.Hand(RightHand);
        var cup = AddCup(configure: cup =>
        {
            cup.attachPoints = [left, right];
            cup.holdPosition = LeftHand;
            cup.returnToOrigin = false;
        });

        play.Wait(Time.FrameSeconds).Drag("Cup", right.Transform.Position, holdSeconds: .2f);
        Assert.Equal("", TakeEvents());
        Assert.Equal(right, cup.NearestAttachPoint);

        play.Drag("Cup", left.Transform.Position, holdSeconds: .2f);
        Assert.Equal("on LeftHand", TakeEvents());

        cup.Detach();
        // A laughing figure has no free hand.
        cup.Transform.Position = new(-3, 0, 0);
        leo.Laugh();
        play.Drag("Cup", left.Transform.Position, holdSeconds: .2f);
        Assert.Equal("off LeftHand", TakeEvents());
    }
}
