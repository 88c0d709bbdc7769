using Toybox.Toys.Practices;

using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>Automated playthrough of the heartbeat game: treats a patient until the heartbeat is healthy.</summary>
sealed class HeartbeatPlaythrough() : Playthrough("DoctorDoctor/Heartbeat")
{
    HeartbeatSceneController room = null!;

    protected override void Play()
    {
        room = Require<HeartbeatSceneController>();
        WaitUntil("a patient is there", () => room.currentGamePlayState is not (HeartBeatState.None or HeartBeatState.GameOver));
        var patient = room.child;
        RepeatUntil("the heart beats healthily", () => room.currentGamePlayState == HeartBeatState.GameOver, PlayStep);
        Wait(1.5f);
        WaitForReward("confetti falls", () => room.confetti.IsShowering);
        WaitUntil("the next family comes", () => room.child != patient);
    }

    void PlayStep()
    {
        if (room.xrayUI.IsShowing)
        {
            FindToy(room.xrayUI);
            return;
        }
        bool wantsXRay = room.currentGamePlayState == HeartBeatState.ChildWaitingForXRay;
        var attachPoint = wantsXRay ? room.xRayBox.Point : room.couchAttachPoint;
        if (attachPoint.Attached is HeartbeatFig other && other != room.child) MoveAside(other);
        else if (room.child.IsBusy || room.doctorWennet.IsBusy) Wait(.5f);
        else GuidePatientTo(attachPoint, wantsXRay);
    }

    void GuidePatientTo(AttachPoints.AttachPoint attachPoint, bool wantsXRay)
    {
        if (!attachPoint.IsOccupiedBy(room.child)) Tap(wantsXRay ? room.xRayBox : room.heartbeatBrick);
        else if (!wantsXRay && CanTouch(room.doctorWennet)) Tap(room.doctorWennet);
        else MoveAside(room.child);
    }

    // Drags a figure to the free floor between the couch and the X-ray box.
    void MoveAside(HeartbeatFig figure) => Drag(figure, onto: Target.OnScreen(.6f, .25f));

    void FindToy(HeartbeatXRayUI view)
    {
        Wait(.6f);
        if (!view.IsShowing || !view.propImage.IsShown()) return;
        TakeScreenshot("Where is the toy?");
        // The X-ray lens must cover the swallowed toy, wherever the finger holds the viewer.
        Target lens = view.handHeldViewer;
        Target toy = view.propImage;
        var finger = Press(lens);
        var offset = toy.Pixel!.Value - lens.Pixel!.Value;
        finger.MoveTo(finger.Pixel + offset);
        WaitUntil("the toy is out", () => !view.propImage.IsShown());
        finger.Lift();
    }
}
