using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class HearingTestTests
{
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
    public void A_card_is_tapped_only_once_if_the_finger_slips_over_its_edge()
    {
        var (play, game) = OpenCheck<CheckupHearingController>();
        WaitForCards(play, game);
        var card = game.hearingMatch!.activeCards[0];
        int tapCount = 0;
        card.Tapped += _ => tapCount++;

        play.Touch(GetPoint(height: .48f)).MoveTo(GetPoint(height: .55f)).Lift();

        Assert.Equal(1, tapCount);

        // Height above the centre, as a fraction of the card's height.
        Vector3 GetPoint(float height) => card.Transform.PointToWorld(new(0, height * card.Rect.Height, 0));
    }

    static void WaitForCards(PlaySession play, CheckupHearingController game) =>
        play.WaitUntil(() => game.hearingMatch!.activeCards.TrueForAll(static card => card.isTappable));

    /// <summary>Taps a matching pair: an animal's card, and the card with the sound of that animal.</summary>
    static void TapMatchingCards(PlaySession play, List<CheckupHearingCard> cards)
    {
        var sound = cards[^1];
        var animal = cards.First(card => card.Value == sound.Value);
        play.Tap(animal.Transform.Position).Tap(sound.Transform.Position);
    }
}
