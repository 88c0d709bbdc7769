using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class PropInHandTests : PropFixture
{
    const float HoldSeconds = .2f;

    readonly MobbiTottle leo;
    readonly BaseProp leftHandedCup;

    public PropInHandTests()
    {
        leo = TestFigures.Create<MobbiTottle>(name: "Leo");
        leftHandedCup = AddCup(configure: cup =>
        {
            cup.attachPoints = [leo.Hand(LeftHand), leo.Hand(RightHand)];
            cup.holdPosition = LeftHand;
            cup.returnToOrigin = false;
        });
        play.Wait(Time.FrameSeconds);
    }

    [Fact]
    public void Prop_does_not_snap_to_the_wrong_hand()
    {
        DragCupTo(RightHand);

        Assert.Equal("", TakeEvents());
        Assert.Equal(leo.Hand(RightHand), leftHandedCup.NearestAttachPoint);
    }

    [Fact]
    public void Prop_snaps_to_the_matching_hand()
    {
        DragCupTo(LeftHand);

        Assert.Equal("on LeftHand", TakeEvents());
    }

    [Fact]
    public void Laughing_figure_accepts_no_prop()
    {
        leo.Laugh();

        DragCupTo(LeftHand);

        Assert.Equal("", TakeEvents());
        Assert.False(leftHandedCup.IsAttached);
    }

    void DragCupTo(HoldPosition hand) => play.Drag("Cup", leo.Hand(hand).Transform.Position, HoldSeconds);
}
