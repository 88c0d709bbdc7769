using Mobbi.Settings;
using Quillmark.Core;
using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class WaitingRoomTests
{
    [Fact]
    public void The_called_family_leaves_the_waiting_room_and_is_the_first_one_in_the_check_up()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.doctor.SpeechBubble.IsFullyOpen, timeout: 40);
        var family = room.CurrentFamily!;

        play.Tap("Doctor speech bubble").Tap("Right arrow").Wait(20);

        Assert.Equal(family.Patient.CharId, CheckupSceneController.Room.ActiveCheckupTottle!.CharacterID);
        play.Tap("Left arrow").WaitUntil(() => room.HasDoctorCalled, timeout: 40);
        Assert.DoesNotContain(family, room.FamiliesInScene);
        Assert.Equal(3, room.FamiliesInScene.Count);
    }

    [Fact]
    public void The_called_family_does_not_leave_while_the_player_drags_one_of_them()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.HasDoctorCalled, timeout: 40);
        var family = room.CurrentFamily!;

        var finger = play.Touch(family.Patient.HeadTransform.Position).MoveTo(Screen.Size * new Vector2(.4f, .7f), seconds: .3f);
        finger.Wait(room.callTimeout);
        Assert.True(family.Patient.IsDragging);
        Assert.False(family.IsLeaving);

        finger.Lift();
        play.WaitUntil(() => family.IsLeaving, timeout: 1);
    }

    [Fact]
    public void Returning_just_after_a_family_has_left_does_not_bring_a_fourth_family()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.doctor.SpeechBubble.IsFullyOpen, timeout: 40).Tap("Doctor speech bubble");
        play.WaitUntil(() => room.FamiliesInScene.Count == 2, timeout: 30);

        room.HandleTransitionInComplete();

        play.Wait(6);
        Assert.Equal(3, room.FamiliesInScene.Count);
    }

    [Fact]
    public void The_pug_that_hides_behind_the_wall_cannot_be_touched()
    {
        var play = Open("WaitingRoom");

        Assert.Throws<PlayException>(() => play.GetTouchPoint("Pug"));
    }

    [Fact]
    public void Picking_up_a_kid_on_the_way_to_the_rocking_horse_frees_the_horse()
    {
        var play = Open("WaitingRoom").Wait(.5f);
        var room = WR_SceneController.Room;
        var kid = room.FamiliesInScene[0].Patient;
        play.WaitUntil(() => kid.Transform.Position.X > -7);
        Assert.False(room.rockingHorse.IsAvailable);

        play.Touch(kid.HeadTransform.Position).MoveTo(Screen.Size * new Vector2(.3f, .8f), seconds: .1f);

        Assert.True(kid.IsDragging);
        Assert.True(room.rockingHorse.IsAvailable);
    }

    [Fact]
    public void A_parent_falls_asleep_and_is_woken_by_a_tap()
    {
        var play = Open("WaitingRoom").Wait(14);
        var parent = WR_SceneController.Room.FamiliesInScene[0].Carer;
        Assert.True(parent.isAsleep);

        play.Tap(parent.HeadTransform.Position).Wait(.2f);

        Assert.False(parent.isAsleep);
    }

    [Fact]
    public void A_kid_called_while_climbing_the_slide_leaves_once_and_is_replaced_by_one_family()
    {
        var play = Open("WaitingRoom");
        var room = WR_SceneController.Room;
        play.WaitUntil(() => room.HasDoctorCalled, timeout: 40);
        var family = room.CurrentFamily!;
        if (room.Slide.topAttachpoint.Attached is WR_Tottle other) room.Slide.GoDownSlide(other);
        play.WaitUntil(() => room.Slide.topAttachpoint.IsAvailable);
        family.Patient.ResetToIdle();
        room.Slide.ClimbSlideAndPlay(family.Patient);
        play.Wait(.3f);
        Assert.True(family.Patient.IsOnSlide);

        room.SendFamilyAway();

        play.WaitUntil(() => !room.FamiliesInScene.Contains(family), timeout: 40).Wait(3);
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
    public void The_kid_waiting_below_the_slide_climbs_up_when_the_kid_at_the_top_is_dragged_away()
    {
        var play = Open("WaitingRoom");
        var slide = WR_SceneController.Room.Slide;
        play.WaitUntil(() => slide is { topAttachpoint.Attached: not null, bottomAttachpoint.Attached: not null });
        var first = (WR_Tottle)slide.topAttachpoint.Attached!;
        var next = (WR_Tottle)slide.bottomAttachpoint.Attached!;

        DragFigure(play, first, new(-3, 2.6f, -1.6f));

        play.WaitUntil(() => slide.topAttachpoint.IsOccupiedBy(next), timeout: 5);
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
}
