namespace Mobbi.WinterHoliday.Tests;

/// <summary>Tests for Santa, the kids in his queue, and their presents.</summary>
public sealed class GrottoTests : GrottoFixture
{
    static Santa Santa => Grotto.santa;

    [Fact]
    public void Santa_gives_a_present_to_each_child_in_the_queue()
    {
        for (int i = 0; i < 5; i++)
        {
            var child = Queue.QueueingHumans[0];
            var nextChild = Queue.QueueingHumans[1];
            play.WaitUntil(static () => Scenes.FindAll<SantaPresent>().Exists(static present => present.IsInRow));
            var present = FindAvailablePresent();

            play.Tap(MiddleOf(present));

            play.WaitUntil(() => child.PresentInHands == present);
            play.WaitUntil(() => Queue.First == nextChild).WaitUntil(() => nextChild.IsReadyForPresent);
        }
        play.WaitUntil(static () => Queue.QueueingHumans.Count == Queue.maxQueueLength);
    }

    [Fact]
    public void A_present_keeps_its_size_in_the_hands_of_santa_and_the_child()
    {
        for (int i = 0; i < 3; i++)
        {
            var child = Queue.First!;
            play.WaitUntil(static () => Scenes.FindAll<SantaPresent>().Exists(static present => present.IsInRow));
            var present = FindAvailablePresent();
            float size = GetSize(present);

            play.Tap(MiddleOf(present)).WaitUntil(() => child.PresentInHands == present);

            Assert.Equal(size, GetSize(present), tolerance: .01f);
            play.WaitUntil(() => Queue.First != child).WaitUntil(static () => Queue.First is { IsReadyForPresent: true });
        }

        // The mean of the three axes does not change while the child is squashed or stretched.
        static float GetSize(SantaPresent present)
        {
            var scale = present.meshTransform.Scale;
            return MathF.Cbrt(scale.X * scale.Y * scale.Z);
        }
    }

    [Fact]
    public void A_present_also_flies_to_santa_if_the_finger_slips()
    {
        TapWithSlippingFinger(MiddleOf(FindAvailablePresent()));

        Assert.NotNull(Santa.PresentInHands);
    }

    [Fact]
    public void A_finger_that_slips_and_then_rests_does_not_throw_a_present_away()
    {
        var present = FindAvailablePresent();
        var finger = play.Touch(MiddleOf(present));
        var slip = new Vector2(.9f * Pointers.FingertipPixels, 0);

        // The touch becomes a drag after half a second.
        finger.MoveTo(finger.Position + slip, seconds: .25f).Wait(.3f).Lift().Wait(.2f);

        Assert.True(present.IsInRow);
    }

    [Fact]
    public void A_child_gets_a_present_however_often_it_is_tapped()
    {
        var child = Queue.First!;
        play.Tap(MiddleOf(FindAvailablePresent()));

        for (int i = 0; i < 20; i++) play.Tap(child.HeadTransform.Position).Wait(.1f);

        Assert.NotNull(child.PresentInHands);
    }

    [Fact]
    public void Santa_on_a_stump_keeps_a_present()
    {
        PutSantaOnStump();
        var present = FindAvailablePresent();

        Drag(present, HandsOf(Santa));
        play.Wait(8);

        Assert.Equal(present, Santa.PresentInHands);
    }

    [Fact]
    public void A_present_can_be_dragged_from_santas_hands_to_a_child()
    {
        PutSantaOnStump();
        var present = FindAvailablePresent();
        Drag(present, HandsOf(Santa));
        play.Wait(8);
        var child = Queue.First!;
        play.WaitUntil(() => child.IsReadyForPresent);

        Drag(present, HandsOf(child));

        Assert.Null(Santa.PresentInHands);
        Assert.Equal(present, child.PresentInHands);
    }

    [Fact]
    public void Santa_who_is_dragged_along_the_ground_returns_to_his_place()
    {
        var home = Santa.Transform.Position;

        Drag(Santa, home.Add(x: 1.2f));
        Assert.False(IsSantaAt(home));

        play.WaitUntil(() => IsSantaAt(home));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.5f)]
    public void A_child_keeps_its_place_in_the_queue_if_the_finger_slips_during_a_tap(float restSeconds)
    {
        var child = Queue.First!;

        TapWithSlippingFinger(child.HeadTransform.Position, restSeconds);

        Assert.Equal(child, Queue.First);
        play.WaitUntil(() => child.IsReadyForPresent);
    }

    [Fact]
    public void The_elf_with_the_camera_does_not_walk_during_her_photo_if_the_finger_slips_far()
    {
        var elf = Scenes.FindAll<CameraElf>().Single();
        float x = elf.Transform.Position.X;
        var finger = play.Touch(elf.Transform.Position.Add(y: .5f));
        finger.MoveTo(finger.Position.Add(x: .08f * Screen.Height), seconds: .1f).Lift();

        play.Wait(.5f);

        Assert.Equal(1, elf.PhotoCheck());
        Assert.Equal(x, elf.Transform.Position.X);
    }

    [Fact]
    public void A_child_that_is_dragged_along_the_ground_goes_to_the_end_of_the_queue()
    {
        var child = Queue.First!;

        Drag(child, child.Transform.Position.Add(x: .8f));

        Assert.Equal(child, Queue.QueueingHumans[^1]);
        play.WaitUntil(() => child.ReachedDestination);
    }

    [Fact]
    public void Santa_still_returns_to_his_place_after_a_present_was_offered_and_taken_away()
    {
        var home = Santa.Transform.Position;
        var farFromEverybody = home.Add(x: -2, y: 3.5f);
        var present = FindAvailablePresent();
        Drag(Santa, home.Add(x: 1.2f));

        var finger = play.Touch(MiddleOf(present)).MoveTo(HandsOf(Santa), seconds: .1f);
        play.WaitUntil(() => Santa.PresentInHands == present);
        Assert.True(Vector3.Distance(Santa.Transform.Position, home) > .3f);

        finger.MoveTo(farFromEverybody, seconds: .3f).Wait(.3f).Lift();
        play.WaitUntil(() => IsSantaAt(home) && Santa.PresentInHands is null);
    }

    [Fact]
    public void A_present_that_is_flicked_away_is_replaced_by_exactly_one()
    {
        var present = FindAvailablePresent();
        int spot = present.QueueIndex;

        play.Touch(MiddleOf(present)).MoveTo(present.Transform.Position.Add(x: -2, y: 2), seconds: .12f).Lift();

        play.WaitUntil(() => !present.IsAlive());
        var replacement = Assert.Single(Scenes.FindAll<SantaPresent>(), other => other.QueueIndex == spot);
        play.WaitUntil(() => replacement.IsInRow);
    }

    [Fact]
    public void A_present_returns_to_its_rotation_after_a_wiggle()
    {
        var present = FindAvailablePresent();
        var rotation = present.meshTransform.LocalRotation;

        present.Wiggle();
        play.Wait(1);

        Assert.Equal(rotation, present.meshTransform.LocalRotation);
    }

    void TapWithSlippingFinger(Vector3 position, float restSeconds = 0)
    {
        var finger = play.Touch(position);
        finger.MoveTo(finger.Position.Add(x: .02f * Screen.Height), seconds: .1f).Wait(restSeconds).Lift();
    }

    static SantaPresent FindAvailablePresent() => Scenes.FindAll<SantaPresent>().First(static present => present.IsInRow);

    static bool IsSantaAt(Vector3 position) => Vector3.Distance(Santa.Transform.Position, position) < .2f;

    static Vector3 MiddleOf(SantaPresent present) => present.Transform.Position.Add(y: .3f);

    static Vector3 HandsOf(Santa santa) => santa.Transform.Position.Add(y: .75f);

    static Vector3 HandsOf(QueueingHuman child) => child.Transform.Position.Add(y: .5f);

    void PutSantaOnStump()
    {
        Drag(Santa, Grotto.snapPegs[0].Transform.Position);
        play.WaitUntil(static () => Santa.SnapPeg is not null).Wait(1);
    }

    /// <summary>Drags an object to a position, gripping it slightly above its origin.</summary>
    void Drag(Component component, Vector3 destination)
    {
        const float GrabHeight = .4f;
        play.Touch(component.Transform.Position.Add(y: GrabHeight)).MoveTo(destination.Add(y: GrabHeight), seconds: .6f).Wait(.4f)
            .Lift().Wait(.1f);
    }
}
