using Mobbi.Settings;
using Mobbi.Tottle;
using Quillmark.Core;
using Toybox.Toys.Practices;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class PracticeTests
{
    [Fact]
    public void The_called_family_leaves_the_waiting_room_and_is_the_first_one_in_the_check_up()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.doctor.SpeechBubble.IsGrown, atMost: 40);
        var family = room.CurrentFamily!;

        play.Tap("Doctor's bubble").Tap("Right arrow").Wait(20);

        Assert.Equal(family.Patient.CharId, CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
        play.Tap("Left arrow").WaitUntil(() => room.HasDoctorCalled, atMost: 40);
        Assert.DoesNotContain(family, room.FamiliesInScene);
        Assert.Equal(3, room.FamiliesInScene.Count);
    }

    [Fact]
    public void Returning_just_after_a_family_has_left_does_not_bring_a_fourth_family()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.doctor.SpeechBubble.IsGrown, atMost: 40).Tap("Doctor's bubble");
        play.WaitUntil(() => room.FamiliesInScene.Count == 2, atMost: 30);

        room.HandleTransitionInComplete();

        play.Wait(6);
        Assert.Equal(3, room.FamiliesInScene.Count);
    }

    [Fact]
    public void Picking_up_a_kid_on_the_way_to_the_rocking_horse_frees_the_horse()
    {
        var play = Open("WaitingRoom").Wait(.5f);
        var room = WR_SceneController.Room;
        var kid = room.FamiliesInScene[0].Patient;
        play.WaitUntil(() => kid.Transform.Position.X > -7);
        Assert.False(room.rockingHorse.IsAvailable);

        int pointerId = play.Press(PixelOf(kid.HeadTransform));
        play.Move(pointerId, Screen.Size * new Vector2(.3f, .8f), seconds: .1f);

        Assert.True(kid.IsDragging);
        Assert.True(room.rockingHorse.IsAvailable);
    }

    [Fact]
    public void A_parent_falls_asleep_and_is_woken_by_a_tap()
    {
        var play = Open("WaitingRoom").Wait(14);
        var parent = WR_SceneController.Room.FamiliesInScene[0].Carer;
        Assert.True(parent.isAsleep);

        play.Tap(PixelOf(parent.HeadTransform)).Wait(.2f);

        Assert.False(parent.isAsleep);
    }

    [Fact]
    public void Leaving_just_after_the_third_check_still_brings_the_next_family_with_different_checks()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        var patient = room.ActiveCheckupTottle;
        var done = room.options.FindAll(option => option.IsClipboardActive);
        done.ForEach(option => option.ShowSuccess(1.2f));

        play.Tap("Right arrow").Wait(3).Tap("Left arrow")
            .WaitUntil(() => room.ActiveCheckupTottle != patient && room.checkupClipboard.IsInPlace);

        var next = room.options.FindAll(option => option is { IsClipboardActive: true, IsComplete: false });
        Assert.Equal(3, next.Count);
        Assert.Single(next.Intersect(done));
    }

    [Fact]
    public void A_kid_called_while_climbing_the_slide_leaves_once_and_is_replaced_by_one_family()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.HasDoctorCalled, atMost: 40);
        var family = room.CurrentFamily!;
        if (room.Slide.topAttachpoint.Attached is WR_Tottle other) room.Slide.GoDownSlide(other);
        play.WaitUntil(() => room.Slide.topAttachpoint.IsAvailable);
        family.Patient.Rest();
        room.Slide.ClimbSlideAndPlay(family.Patient);
        play.Wait(.3f);
        Assert.True(family.Patient.IsOnSlide);

        room.SendFamilyAway();

        play.WaitUntil(() => !room.FamiliesInScene.Contains(family), atMost: 40).Wait(3);
        Assert.Equal(3, room.FamiliesInScene.Count);
        Assert.Equal(2, family.NumFamilyOutScene);
    }

    [Fact]
    public void The_disco_ends_in_silence_if_background_music_is_switched_off()
    {
        var play = Open("WaitingRoom").Wait(1);
        var radio = WR_SceneController.Room.radio;
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);
        radio.ToggleRadio(true);
        play.Wait(1);
        Assert.True(radio.audioSource.IsPlaying);
        radio.ToggleRadio(false);
        Assert.False(radio.audioSource.IsPlaying);
    }

    [Fact]
    public void All_five_children_are_examined_before_the_first_one_returns()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        HashSet<DDPatientSelector.CharacterId> patients = [];
        for (int i = 0; i < 5; i++)
        {
            play.WaitUntil(() => room.checkupClipboard.IsInPlace && !patients.Contains(room.ActiveCheckupTottle!.CharacterID), atMost: 40);
            patients.Add(room.ActiveCheckupTottle!.CharacterID);
            room.options.FindAll(option => option.IsClipboardActive).ForEach(option => option.ShowSuccess(.1f));
        }
        Assert.Equal(5, patients.Count);
    }

    [Fact]
    public void Pumping_while_the_dial_falls_back_does_not_falsify_its_angle()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        room.SetSelectedOption(room.options.Find(option => option.Get<BloodPressureController>() is not null)!);
        var game = room.ActiveCheckupOption!.Get<BloodPressureController>()!;
        play.Wait(2).Tap("Pump").Wait(1).Tap("Pump").Wait(4.3f).Tap("Pump").Wait(1);

        Assert.Equal(game.baseArrowRotation - 90, game.arrow.Transform.LocalEulerAngles.Z - 360, .1f);
    }

    [Fact]
    public void A_player_who_only_taps_wrong_pictures_in_the_eye_test_gets_a_hint()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        var option = room.options.Find(option => option.Get<CheckupEyeTestController>() is not null)!;
        var test = option.Get<CheckupEyeTestController>()!;
        room.SetSelectedOption(option);
        play.WaitUntil(() => test.ActivePromptIconIDType is not null).Wait(1);
        bool isHelped = false;
        option.OnTimeout += () => isHelped = true;

        for (int guess = 0; guess < 20 && !isHelped; guess++)
        {
            play.Tap(PixelOf(test.icons.First(icon => !icon.IsRequested).Transform));
            Assert.True(Sound.IsPlaying("sfx_boing_small"));
            play.Wait(1);
        }

        Assert.True(isHelped);
    }

    [Fact]
    public void A_hearing_test_closed_in_the_middle_starts_again_from_the_beginning()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        var option = room.options.Find(option => option.Get<CheckupHearingController>() is not null)!;
        var game = option.Get<CheckupHearingController>()!;
        room.SetSelectedOption(option);
        play.WaitUntil(() => game.hearingMatch!.activeCards.TrueForAll(card => card.isTappable));
        var cards = game.hearingMatch!.activeCards;
        var sound = cards[^1];
        play.Tap(PixelOf(cards.First(card => card.Value == sound.Value).Transform)).Tap(PixelOf(sound.Transform));
        Assert.Empty(game.hearingMatch.activeCards);

        option.closeButton.CloseClick();
        play.Wait(4);
        Assert.Null(game.hearingMatch);

        room.SetSelectedOption(option);
        play.Wait(1);
        Assert.Equal(3, game.hearingMatch!.activeCards.Count);

        // The examination can be reopened while it is still closing.
        option.closeButton.CloseClick();
        play.Wait(.5f);
        room.SetSelectedOption(option);
        play.WaitUntil(() => game.hearingMatch!.activeCards.TrueForAll(card => card.isTappable));
    }

    [Fact]
    public void A_card_of_the_hearing_test_dragged_up_to_the_slots_reacts_like_a_tapped_card()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        var option = room.options.Find(option => option.Get<CheckupHearingController>() is not null)!;
        room.SetSelectedOption(option);
        var match = option.Get<CheckupHearingController>()!.hearingMatch!;
        play.WaitUntil(() => match.activeCards.TrueForAll(card => card.isTappable));

        var card = match.activeCards[0];
        int pointerId = play.Press(PixelOf(card.Transform));
        play.Move(pointerId, PixelOf(card.Transform) + new Vector2(0, 250)).Release(pointerId);

        Assert.Same(card, match.selectedCard);
        Assert.True(card.IsWobbling);
    }

    [Fact]
    public void Eye_drops_drip_until_another_item_is_selected()
    {
        const string Dripping = "treatit_dropper_loop";
        var play = Open("TreatIt").Wait(1).Tap("Eye drops").Tap("Eye drops").Wait(.3f);
        Assert.True(Sound.IsPlaying(Dripping));

        play.Tap("Plasters").Wait(.5f);
        Assert.False(Sound.IsPlaying(Dripping));
    }

    [Fact]
    public void Rubbing_that_begins_on_a_germ_washes_the_hand()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        room.SetSelectedOption(room.options.Find(option => option.Get<HandwashingController>() is not null)!);
        play.Wait(3);
        var game = room.ActiveCheckupOption!.Get<HandwashingController>()!;
        var hand = game.leftHandwashingHand;
        var germ = game.leftHandwashingHand.germController.Germs[0];

        int pointerId = play.Press(PixelOf(germ.Transform));
        play.Move(pointerId, PixelOf(germ.Transform) + new Vector2(0, 60), seconds: 1);
        Assert.True(hand.IsDragging && game.IsRubbingState);

        play.Release(pointerId).Wait(.6f);
        Assert.False(game.IsRubbingState);
        Assert.Equal(hand.basePosition, hand.rect.AnchoredPosition);
    }

    [Fact]
    public void A_tickled_patient_laughs_for_a_moment()
    {
        var play = Open("TreatIt").Wait(1);
        var room = TreatItSceneController.Room;
        var face = room.CurrentPatient.patientAnimation.laughingFace;

        play.Tap(PixelOf(room.tapCatcher.Transform)).Wait(.1f);
        Assert.True(face.IsShown());

        play.Wait(1.5f);
        Assert.False(face.IsShown());
    }

    [Fact]
    public void A_plaster_is_applied_by_two_taps_and_moved_by_a_drag_and_removed_by_the_vacuum()
    {
        var play = Open("TreatIt").Wait(2);
        var patient = TreatItSceneController.Room.CurrentPatient;
        Vector2 At(int slot) => PixelOf(patient.plasters[slot].Transform);

        play.Tap("Plasters").Tap(At(1)).Wait(.5f);
        Assert.Equal([patient.plasters[1]], patient.plasters.Where(CanvasPictures.IsShown));

        int pointerId = play.Press(At(1));
        play.Move(pointerId, At(2), seconds: 1).Release(pointerId).Wait(.5f);
        Assert.Equal([patient.plasters[2]], patient.plasters.Where(CanvasPictures.IsShown));

        play.Tap("Vacuum").Wait(2.5f);
        Assert.DoesNotContain(patient.plasters, CanvasPictures.IsShown);
    }

    [Fact]
    public void A_patient_enters_only_when_its_portraits_are_loaded()
    {
        var play = Open("TreatIt").Wait(1);
        var room = TreatItSceneController.Room;
        Scenes.LoadsInBackground = true;
        room.ResetScene(first: false);
        play.Wait(2);
        Assert.False(room.IsTreating);

        Scenes.LoadsInBackground = false;
        play.WaitUntil(() => room.IsTreating, atMost: 1);
    }

    [Fact]
    public void Dressings_are_drawn_below_all_injuries()
    {
        Open("TreatIt");
        var patient = TreatItSceneController.Room.CurrentPatient;
        var layers = patient.Transform.Children.ToList();
        int LayerOf(UiImage mark) => layers.IndexOf(mark.Transform);

        Assert.True(patient.plasters.Concat(patient.bandages).Max(LayerOf) < patient.spots.Concat(patient.scrapes)
            .Concat(patient.breaks).Min(LayerOf));
    }

    [Fact]
    public void A_quick_swipe_flicks_a_germ_away_and_the_germ_comes_back()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        room.SetSelectedOption(room.options.Find(option => option.Get<HandwashingController>() is not null)!);
        play.Wait(3);
        var germ = room.ActiveCheckupOption!.Get<HandwashingController>()!.leftHandwashingHand.germController.Germs[0];
        var position = PixelOf(germ.Transform);

        int pointerId = play.Press(position);
        play.Move(pointerId, position + new Vector2(-90, 90), seconds: .1f).Release(pointerId).Wait(.4f);
        Assert.True(Vector2.Distance(position, PixelOf(germ.Transform)) > 60);

        play.Wait(2);
        Assert.True(Vector2.Distance(position, PixelOf(germ.Transform)) < 20);
    }

    [Fact]
    public void The_X_ray_room_is_empty_before_the_player_arrives()
    {
        Open("CheckUp").WaitUntil(() => HeartbeatSceneController.Instance is not null).Wait(1);
        var room = HeartbeatSceneController.Room;

        Assert.DoesNotContain(room.parents.Concat(room.children), CanvasPictures.IsShown);
        Assert.False(room.xRayBox.IsActive);
    }

    [Fact]
    public void The_doctor_can_be_tapped_before_the_first_patient_arrives()
    {
        var play = Open("CheckUp").Wait(3).Tap("Right arrow");
        var room = HeartbeatSceneController.Room;
        play.WaitUntil(() => PixelOf(room.doctorWennet.Transform).X < Screen.Width - 100);
        Assert.Null(room.child);

        play.Tap(PixelOf(room.doctorWennet.HeadTransform)).Wait(1);
    }

    [Fact]
    public void A_parent_on_the_couch_makes_room_for_the_patient()
    {
        var play = Open("Heartbeat");
        var room = HeartbeatSceneController.Room;
        play.WaitUntil(() => room.xRayBox.IsActive).Wait(3).Tap(PixelOf(room.child.HeadTransform)).WaitUntil(() => room.xrayUI.IsShowing);
        Carry(play, room.parent, room.couchAttachPoint.Transform.Position);
        Assert.True(room.couchAttachPoint.IsOccupiedBy(room.parent));

        FindToy(play);

        play.WaitUntil(() => room.currentGamePlayState == HeartbeatSceneController.HeartBeatState.GameOver);
    }

    [Fact]
    public void Tapping_a_figure_in_front_of_the_cured_patient_sends_the_patient_back_to_the_couch()
    {
        var play = Open("Heartbeat");
        var room = HeartbeatSceneController.Room;
        play.WaitUntil(() => room.xrayUI.IsShowing, atMost: 60);
        FindToy(play);
        play.Wait(1.5f);
        Carry(play, room.parent, room.child.Transform.Position + new Vector3(0, 1.5f, -1.5f));

        play.Wait(2).Tap(PixelOf(room.parent.HeadTransform));

        play.WaitUntil(() => room.couchAttachPoint.IsOccupiedBy(room.child), atMost: 6);
    }

    [Fact]
    public void The_doctor_leaves_the_X_ray_box_when_the_patient_has_to_enter_it()
    {
        var play = Open("Heartbeat");
        var room = HeartbeatSceneController.Room;
        play.WaitUntil(() => room.xRayBox.IsActive).Wait(3);
        Carry(play, room.child, new(-3, 2.6f, -1));
        Carry(play, room.doctorWennet, room.xRayBox.Point.Transform.Position.Add(y: 2.6f));
        Assert.True(room.xRayBox.Point.IsOccupiedBy(room.doctorWennet));

        FindToy(play);

        play.WaitUntil(() => room.xRayBox.Point.IsOccupiedBy(room.child), atMost: 60);
    }

    [Fact]
    public void The_next_patient_can_be_examined_even_if_the_doctor_was_put_into_the_X_ray_box()
    {
        var play = Open("Heartbeat");
        var room = HeartbeatSceneController.Room;
        play.WaitUntil(() => room.xrayUI.IsShowing, atMost: 60);
        FindToy(play);
        var patient = room.child;
        play.WaitUntil(() => room.currentGamePlayState == HeartbeatSceneController.HeartBeatState.GameOver).Wait(4);
        Carry(play, room.doctorWennet, room.xRayBox.Point.Transform.Position.Add(y: 2.6f));
        play.WaitUntil(() => room.child != patient && room.couchAttachPoint.IsOccupiedBy(room.child));

        FindToy(play);

        play.WaitUntil(() => room.currentGamePlayState == HeartbeatSceneController.HeartBeatState.ChildWaitingForXRay);
    }

    [Fact]
    public void The_kid_waiting_below_the_slide_climbs_up_when_the_kid_at_the_top_is_dragged_away()
    {
        var play = Open("WaitingRoom");
        var slide = WR_SceneController.Room.Slide;
        play.WaitUntil(() => slide is { topAttachpoint.Attached: not null, bottomAttachpoint.Attached: not null });
        var first = (WR_Tottle)slide.topAttachpoint.Attached!;
        var next = (WR_Tottle)slide.bottomAttachpoint.Attached!;

        Carry(play, first, new(-3, 2.6f, -1.6f));

        play.WaitUntil(() => slide.topAttachpoint.IsOccupiedBy(next), atMost: 5);
    }

    [Fact]
    public void A_soap_dispenser_released_before_the_last_bubbles_still_leads_on_to_washing()
    {
        var play = Open("CheckUp");
        var room = CheckupSceneController.Room;
        play.WaitUntil(() => room.checkupClipboard.IsInPlace);
        room.SetSelectedOption(room.options.Find(option => option.Get<HandwashingController>() is not null)!);
        var game = room.ActiveCheckupOption!.Get<HandwashingController>()!;
        var soap = game.handwashingSoap;
        play.WaitUntil(() => soap.isActive).Wait(1);
        var position = PixelOf(soap.Transform);
        int pointerId = play.Press(position);
        while (game.SoapBubbles.Count < 20)
            play.Move(pointerId, position + new Vector2(20, 0), seconds: .1f).Move(pointerId, position, seconds: .1f);
        play.Release(pointerId).WaitUntil(() => game.IsMaxBubbles).Wait(1);

        Assert.Equal(HandwashingController.InteractionID.Wash, game.Interaction);
    }

    [Fact]
    public void A_parent_takes_the_book_and_the_player_can_take_it_back()
    {
        var play = Open("WaitingRoom").Wait(8);
        var parent = WR_SceneController.Room.FamiliesInScene[0].Carer;
        var book = WR_SceneController.Room.bookBrickProp;

        play.Drag("Book", parent.Transform.Position.Add(y: 1.3f)).Wait(1);
        Assert.True(parent.IsHoldingProp);

        play.Drag("Book", new Vector3(0, 1, 1)).Wait(2);
        Assert.False(parent.IsHoldingProp || book.IsAttached);
    }

    /// <summary>Drags a figure by its head to a position in the scene.</summary>
    static void Carry(PlaySession play, MobbiTottle figure, Vector3 to)
    {
        int pointerId = play.Press(PixelOf(figure.HeadTransform));
        play.Move(pointerId, Camera.Main!.ToScreen(to).AsVector2()).Release(pointerId).Wait(1);
    }

    static void FindToy(PlaySession play)
    {
        var view = HeartbeatSceneController.Room.xrayUI;
        int pointerId = play.Wait(1).Press(PixelOf(view.handHeldViewer.Transform));
        play.Move(pointerId, PixelOf(view.propImage.Transform)).WaitUntil(() => !view.IsShowing).Release(pointerId);
    }

    static Vector2 PixelOf(Transform target) => Camera.Main!.ToScreen(target.Position).AsVector2();

    static PlaySession Open(string place)
    {
        DoctorDoctorSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene($"DoctorDoctor/{place}")).Wait(.1f);
    }
}
