using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class CheckUpTests
{
    [Fact]
    public void Leaving_just_after_the_third_check_still_brings_the_next_family_with_different_checks()
    {
        var play = OpenClipboard();
        var room = CheckupSceneController.Room;
        var patient = room.ActiveCheckupTottle;
        var completedChecks = room.options.FindAll(option => option.IsClipboardActive);
        completedChecks.ForEach(option => option.Complete(delay: 1.2f));

        play.Tap("Right arrow").Wait(3).Tap("Left arrow")
            .WaitUntil(() => room.ActiveCheckupTottle != patient && room.checkupClipboard.IsInPlace);

        var nextChecks = room.options.FindAll(option => option is { IsClipboardActive: true, IsComplete: false });
        Assert.Equal(3, nextChecks.Count);
        Assert.Single(nextChecks.Intersect(completedChecks));
    }

    [Fact]
    public void All_five_children_are_examined_before_the_first_one_returns()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        HashSet<DDPatientSelector.CharacterId> patients = [];
        for (int i = 0; i < 5; i++)
        {
            play.WaitUntil(() => room.checkupClipboard.IsInPlace && !patients.Contains(room.ActiveCheckupTottle!.CharacterID), timeout: 40);
            patients.Add(room.ActiveCheckupTottle!.CharacterID);
            room.options.FindAll(option => option.IsClipboardActive).ForEach(option => option.Complete(delay: .1f));
        }
        Assert.Equal(5, patients.Count);
    }

    [Fact]
    public void Pumping_while_the_dial_falls_back_does_not_distort_its_angle()
    {
        var (play, game) = OpenCheck<BloodPressureController>();
        const int ExpectedAngle = -90;
        play.Wait(2).Tap("Pump").Wait(1).Tap("Pump");

        // While the player waits, the cuff loses the air of one pump stroke.
        play.Wait(4.3f).Tap("Pump").Wait(1);

        Assert.Equal(game.baseArrowRotation + ExpectedAngle, game.arrow.Transform.LocalEulerAngles.Z - 360, .1f);
    }

    [Fact]
    public void A_player_who_only_taps_wrong_pictures_in_the_eye_test_gets_a_hint()
    {
        var (play, test) = OpenCheck<CheckupEyeTestController>();
        play.WaitUntil(() => test.ActivePromptIconIDType is not null).Wait(1);
        bool hasHint = false;
        test.option.OnTimeout += () => hasHint = true;

        for (int guess = 0; guess < 20 && !hasHint; guess++)
        {
            play.Tap(PixelOf(test.icons.First(icon => !icon.IsRequested).Transform));
            Assert.True(Sound.IsPlaying("sfx_boing_small"));
            play.Wait(1);
        }

        Assert.True(hasHint);
    }

    [Fact]
    public void A_hearing_test_closed_in_the_middle_starts_again_from_the_beginning()
    {
        var (play, game) = OpenCheck<CheckupHearingController>();
        var room = CheckupSceneController.Room;
        var option = game.option;
        WaitForCards(play, game);
        TapMatchingCards(play, game.hearingMatch!.activeCards);
        Assert.Empty(game.hearingMatch.activeCards);

        option.closeButton.CloseClick();
        play.Wait(4);
        Assert.Null(game.hearingMatch);

        room.SetSelectedOption(option);
        play.Wait(1);
        Assert.Equal(3, game.hearingMatch!.activeCards.Count);
    }

    [Fact]
    public void A_hearing_test_can_be_reopened_while_it_is_still_closing()
    {
        var (play, game) = OpenCheck<CheckupHearingController>();
        WaitForCards(play, game);

        game.option.closeButton.CloseClick();
        play.Wait(.5f);
        CheckupSceneController.Room.SetSelectedOption(game.option);

        WaitForCards(play, game);
    }

    [Fact]
    public void A_card_of_the_hearing_test_dragged_up_to_the_slots_reacts_like_a_tapped_card()
    {
        var (play, game) = OpenCheck<CheckupHearingController>();
        WaitForCards(play, game);
        var match = game.hearingMatch!;
        var card = match.activeCards[0];

        play.Touch(card.Transform.Position).MoveTo(PixelOf(card.Transform) + new Vector2(0, 250)).Lift();

        Assert.Same(card, match.selectedCard);
        Assert.True(card.IsWobbling);
    }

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

    /// <summary>Opens the check-up scene, and waits until the clipboard is shown.</summary>
    static PlaySession OpenClipboard() => Open("CheckUp").WaitUntil(() => CheckupSceneController.Room.checkupClipboard.IsInPlace);

    /// <summary>Opens the check-up scene, and selects a check on the clipboard.</summary>
    /// <typeparam name="T">Controller of the check.</typeparam>
    static (PlaySession Play, T Game) OpenCheck<T>() where T : Component
    {
        var play = OpenClipboard();
        var room = CheckupSceneController.Room;
        var option = room.options.Find(static option => option.Get<T>() is not null)!;
        room.SetSelectedOption(option);
        return (play, option.Get<T>()!);
    }

    static void WaitForCards(PlaySession play, CheckupHearingController game) =>
        play.WaitUntil(() => game.hearingMatch!.activeCards.TrueForAll(static card => card.isTappable));

    /// <summary>Taps the card of an animal, and then the card with the sound of this animal.</summary>
    static void TapMatchingCards(PlaySession play, List<CheckupHearingCard> cards)
    {
        var sound = cards[^1];
        var animal = cards.First(card => card.Value == sound.Value);
        play.Tap(animal.Transform.Position).Tap(sound.Transform.Position);
    }
}
