using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the boy beside the sandcastle, who points at the bucket and has a brick of his own.</summary>
public sealed class SandcastleBoyTests : SandcastleFixture
{
    // Index of the animator layer in which the boy points at the cloud.
    const int PointingLayer = 1;

    [Fact]
    public void The_boys_brick_returns_from_outside_the_picture_even_if_another_brick_is_in_its_way()
    {
        var brick = Scenes.FindAll<BoysBrick>()[0];
        var flag = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[^1]);
        flag.SetUpRigidbody(isKinematic: false);
        flag.Transform.Position = new(-5.2f, 0, -1);
        play.Wait(3);
        brick.Transform.Position = new(-6.4f, 0, -1.5f);
        brick.Require<InvitationPlayBlock>().Appear();
        brick.OnPointerUp(null);

        play.WaitUntil(() => PixelOf(brick.Transform.Position).X > 0, timeout: 5);
    }

    [Fact]
    public void The_boys_brick_that_is_dropped_over_the_castle_falls_in_front_of_it()
    {
        var brick = WaitForBoysBrick();
        play.Touch(brick.Transform.Position.Add(x: .15f, y: .6f)).MoveTo(Screen.Size / 2).Lift().Wait(2);

        play.Touch(brick.Require<ModelRenderer>().Bounds.Centre);

        Assert.False(brick.Rigidbody!.IsDynamic);
    }

    [Fact]
    public void The_hand_of_the_pointing_boy_does_not_cover_his_head()
    {
        const float MinDistance = 50;
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(() => GetPointingWeight(boy) == 1);
        play.Wait(.5f);
        Vector2 hand = PixelOf(boy.Require(Joint.HandRight).Position);
        Vector2 head = PixelOf(boy.Require(Joint.Head).Position);
        Assert.True(Vector2.Distance(hand, head) > MinDistance);
    }

    [Fact]
    public void A_tap_on_the_boy_ends_his_pointing_until_the_next_demonstration()
    {
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(() => GetPointingWeight(boy) == 1).Wait(.5f);

        play.Tap(boy.Transform.Position.Add(y: .6f));

        Assert.True(boy.InvitationInterupt);
        Assert.Equal(0, GetPointingWeight(boy));
        for (int i = 0; i < 50; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, GetPointingWeight(boy));
        }
        boy.InvataionToPlay();
        play.WaitUntil(() => GetPointingWeight(boy) == 1, timeout: 5);
    }

    static float GetPointingWeight(SandcastleInvitationPlay boy) => boy.boysAnimator.GetLayerWeight(PointingLayer);
}
