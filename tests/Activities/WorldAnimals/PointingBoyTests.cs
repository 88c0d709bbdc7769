using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the boy beside the sandcastle, who points at a cloud when the player returns to him.</summary>
public sealed class PointingBoyTests : SandcastleFixture
{
    // Index of the animator layer in which the boy points.
    const int PointingLayer = 1;

    readonly SandcastleInvitationPlay boy;

    public PointingBoyTests()
    {
        boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(IsPointing).Wait(.5f);
    }

    float PointingWeight => boy.boysAnimator.GetLayerWeight(PointingLayer);

    [Fact]
    public void The_hand_of_the_pointing_boy_does_not_cover_his_head()
    {
        const float MinDistance = 50;
        Vector2 hand = PixelOf(boy.Require(Joint.HandRight).Position);
        Vector2 head = PixelOf(boy.Require(Joint.Head).Position);

        Assert.True(Vector2.Distance(hand, head) > MinDistance);
    }

    [Fact]
    public void A_tap_on_the_boy_ends_his_pointing()
    {
        TapBoy();

        Assert.True(boy.InvitationInterupt);
        Assert.Equal(0, PointingWeight);
        for (int i = 0; i < 50; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, PointingWeight);
        }
    }

    [Fact]
    public void The_boy_points_again_in_the_next_demonstration()
    {
        TapBoy();
        play.Wait(5);

        boy.InvataionToPlay();

        play.WaitUntil(IsPointing, timeout: 5);
    }

    bool IsPointing() => PointingWeight == 1;

    void TapBoy() => play.Tap(boy.Transform.Position.Add(y: .6f));
}
