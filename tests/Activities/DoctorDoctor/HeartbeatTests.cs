using Toybox.Toys.Practices;
using static Mobbi.DoctorDoctor.HeartbeatSceneController;
using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class HeartbeatTests
{
    static HeartbeatSceneController Room => HeartbeatSceneController.Room;

    [Fact]
    public void The_X_ray_room_is_empty_before_the_player_arrives()
    {
        Open("CheckUp").WaitUntil(() => HeartbeatSceneController.Instance is not null).Wait(1);

        Assert.DoesNotContain(Room.parents.Concat(Room.children), CanvasPictures.IsShown);
        Assert.False(Room.xRayBox.IsActive);
    }

    [Fact]
    public void The_doctor_can_be_tapped_before_the_first_patient_arrives()
    {
        var play = Open("CheckUp").Wait(3).Tap("Right arrow");
        var room = Room;
        play.WaitUntil(() => PixelOf(room.doctorWennet.Transform).X < Screen.Width - 100);
        Assert.Null(room.child);

        play.Tap(room.doctorWennet.HeadTransform.Position).Wait(1);
    }

    [Fact]
    public void The_heart_of_the_next_patient_does_not_throb_if_the_player_left_while_the_last_one_did()
    {
        var play = Open("Heartbeat").WaitUntil(static () => Room.xRayBox.IsActive);
        var transitions = TransitionSystem.Instance!;
        transitions.StartTransitionRight();
        play.Wait(.1f).WaitUntil(() => !transitions.transitionInProgress);
        transitions.StartTransitionLeft();
        play.Wait(.4f);

        Assert.Equal(1, Room.heartbeatBrick.heartContainer.GetScale());
    }

    [Fact]
    public void The_patient_does_not_walk_through_the_doctor_on_the_way_to_the_X_ray_box()
    {
        const float BodyWidth = .8f;
        OpenWithXRayBox().Tap("X-ray box").WaitUntil(static () =>
        {
            Assert.True(Vector3.Distance(Room.child.Transform.Position, Room.doctorWennet.Transform.Position) > BodyWidth);
            return Room.xrayUI.IsShowing;
        });
    }

    [Fact]
    public void A_parent_on_the_couch_makes_room_for_the_patient()
    {
        var play = OpenWithXRayBox();
        var room = Room;
        play.Tap(room.child.HeadTransform.Position).WaitUntil(() => room.xrayUI.IsShowing);
        DragFigure(play, room.parent, room.couchAttachPoint.Transform.Position);
        Assert.True(room.couchAttachPoint.IsOccupiedBy(room.parent));

        FindSwallowedToy(play);

        play.WaitUntil(() => room.currentGamePlayState == HeartBeatState.GameOver);
    }

    [Fact]
    public void Tapping_a_figure_in_front_of_the_cured_patient_sends_the_patient_back_to_the_couch()
    {
        var play = OpenWithXRayPicture();
        var room = Room;
        FindSwallowedToy(play);
        play.Wait(1.5f);
        DragFigure(play, room.parent, room.child.Transform.Position + new Vector3(0, 1.5f, -1.5f));

        play.Wait(2).Tap(room.parent.HeadTransform.Position);

        play.WaitUntil(() => room.couchAttachPoint.IsOccupiedBy(room.child), timeout: 6);
    }

    [Fact]
    public void The_doctor_leaves_the_X_ray_box_when_the_patient_has_to_enter_it()
    {
        var play = OpenWithXRayBox();
        var room = Room;
        DragFigure(play, room.child, new(-3, 2.6f, -1));
        DragFigure(play, room.doctorWennet, room.xRayBox.Point.Transform.Position.Add(y: 2.6f));
        Assert.True(room.xRayBox.Point.IsOccupiedBy(room.doctorWennet));

        FindSwallowedToy(play);

        play.WaitUntil(() => room.xRayBox.Point.IsOccupiedBy(room.child), timeout: 60);
    }

    [Fact]
    public void The_next_patient_can_be_examined_even_if_the_doctor_was_put_into_the_X_ray_box()
    {
        var play = OpenWithXRayPicture();
        var room = Room;
        FindSwallowedToy(play);
        var patient = room.child;
        play.WaitUntil(() => room.currentGamePlayState == HeartBeatState.GameOver).Wait(4);
        DragFigure(play, room.doctorWennet, room.xRayBox.Point.Transform.Position.Add(y: 2.6f));
        play.WaitUntil(() => room.child != patient && room.couchAttachPoint.IsOccupiedBy(room.child));

        FindSwallowedToy(play);

        play.WaitUntil(() => room.currentGamePlayState == HeartBeatState.ChildWaitingForXRay);
    }

    [Fact]
    public void The_X_ray_lens_stays_with_the_finger_that_drags_it_when_another_one_taps_the_picture()
    {
        var play = OpenWithXRayPicture().Wait(1);
        var lens = Room.xrayUI.handHeldViewer;
        var finger = play.Touch(lens.Transform.Position).MoveTo(Room.xrayUI.viewTransform.Transform.Position);
        var position = lens.Position;

        play.Tap(finger.Position + new Vector2(0, 250)).Wait(.5f);

        Assert.Equal(position, lens.Position);
    }

    [Fact]
    public void A_tap_on_a_toy_at_the_edge_of_the_X_ray_lens_finds_the_toy()
    {
        var play = OpenWithXRayPicture().Wait(1);
        var view = Room.xrayUI;
        var toy = view.propImage;
        view.handHeldViewer.Position = toy.Rect.AnchoredPosition + new Vector2(0, 190);
        play.Wait(.1f);

        play.Tap(toy.Transform.Position);

        play.WaitUntil(() => !view.IsShowing, timeout: 4);
    }

    [Fact]
    public void Taps_on_the_outer_edge_of_the_X_ray_lens_do_not_move_it_off_the_picture()
    {
        var play = OpenWithXRayPicture().Wait(1);
        var view = Room.xrayUI;
        var lens = view.handHeldViewer;

        for (int i = 0; i < 3; i++) play.Tap(PixelOf(lens.Transform) - new Vector2(.1f * Screen.Height, 0)).Wait(1);

        Assert.InRange(lens.Position.X, -view.viewTransform.Width / 2, 0);
    }

    static PlaySession OpenWithXRayBox() => Open("Heartbeat").WaitUntil(static () => Room.xRayBox.IsActive).Wait(3);

    static PlaySession OpenWithXRayPicture() => Open("Heartbeat").WaitUntil(static () => Room.xrayUI.IsShowing, timeout: 60);

    /// <summary>Drags the X-ray viewer to the toy that the patient has swallowed, and waits until the X-ray picture closes.</summary>
    static void FindSwallowedToy(PlaySession play)
    {
        var view = Room.xrayUI;
        play.Wait(1).Touch(view.handHeldViewer.Transform.Position).MoveTo(view.propImage.Transform.Position)
            .WaitUntil(() => !view.IsShowing).Lift();
    }
}
