using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class HandwashingTests
{
    [Fact]
    public void Rubbing_that_begins_on_a_germ_washes_the_hand()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        var hand = game.leftHandwashingHand;
        var germ = hand.germController.Germs[0];

        var finger = play.Touch(germ.Transform.Position).MoveTo(PixelOf(germ.Transform) + new Vector2(0, 60), seconds: 1);
        Assert.True(hand.IsDragging && game.IsRubbingState);

        finger.Lift().Wait(.6f);
        Assert.False(game.IsRubbingState);
        Assert.Equal(hand.basePosition, hand.rect.AnchoredPosition);
    }

    [Fact]
    public void Rubbing_that_begins_on_a_disappearing_germ_washes_the_hand()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        var hand = game.leftHandwashingHand;
        var germ = hand.germController.Germs[0];
        var position = PixelOf(germ.Transform);
        germ.Kill();
        play.Wait(.7f);

        play.Touch(position).MoveTo(position + new Vector2(0, 60), seconds: 1);

        Assert.True(hand.IsDragging && game.IsRubbingState);
    }

    [Fact]
    public void A_tap_on_one_hand_does_not_interrupt_rubbing_the_other()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        var position = PixelOf(game.leftHandwashingHand.handImage.Transform);
        var finger = play.Touch(position).MoveTo(position + new Vector2(0, 60), seconds: 1);

        play.Tap(PixelOf(game.rightHandwashingHand.handImage.Transform)).Wait(1.5f);
        Assert.True(game.IsRubbingState);

        finger.Lift().Wait(.1f);
        Assert.False(game.IsRubbingState);
    }

    [Fact]
    public void A_quick_swipe_flicks_a_germ_away_and_the_germ_comes_back()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        var germ = game.leftHandwashingHand.germController.Germs[0];
        var position = PixelOf(germ.Transform);

        play.Touch(position).MoveTo(position + new Vector2(-90, 90), seconds: .1f).Lift().Wait(.4f);
        Assert.True(Vector2.Distance(position, PixelOf(germ.Transform)) > 60);

        play.Wait(2);
        Assert.True(Vector2.Distance(position, PixelOf(germ.Transform)) < 20);
    }

    [Fact]
    public void A_soap_dispenser_released_before_the_last_bubbles_still_leads_on_to_washing()
    {
        const int BubblesBeforeRelease = 20;
        var (play, game) = OpenCheck<HandwashingController>();
        var soap = game.handwashingSoap;
        play.WaitUntil(() => soap.isActive).Wait(1);
        var position = PixelOf(soap.Transform);

        var finger = play.Touch(position);
        while (game.SoapBubbles.Count < BubblesBeforeRelease)
            finger.MoveTo(position + new Vector2(20, 0), seconds: .1f).MoveTo(position, seconds: .1f);
        finger.Lift().WaitUntil(() => game.IsMaxBubbles).Wait(1);

        Assert.Equal(HandwashingController.InteractionID.Wash, game.Interaction);
    }

    [Fact]
    public void A_towel_that_is_tapped_again_and_again_still_moves_across_the_hands()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        var towel = game.handwashingWipe;
        towel.Spawn();
        play.Wait(1);

        for (int i = 0; i < 4; i++) play.Tap(PixelOf(towel.Transform)).Wait(.2f);

        Assert.True(towel.IsTapping);
    }

    [Fact]
    public void A_player_who_follows_the_moving_towel_with_taps_does_not_hit_the_arrow_to_the_next_scene()
    {
        var (play, game) = OpenCheck<HandwashingController>();
        play.Wait(3);
        game.handwashingWipe.Spawn();
        play.Wait(1);

        for (int i = 0; i < 12; i++) play.Tap(PixelOf(game.handwashingWipe.Transform)).Wait(.1f);

        Assert.True(game.option.IsActive);
    }
}
