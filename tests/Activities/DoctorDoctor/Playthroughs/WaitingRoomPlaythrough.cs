using Toybox.Toys.Practices;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>
/// Automated playthrough of the waiting room: uses the slide, the rocking horse and the radio, and sends a family to the doctor.
/// </summary>
sealed class WaitingRoomPlaythrough() : Playthrough("DoctorDoctor/WaitingRoom")
{
    WR_SceneController room = null!;

    IEnumerable<WR_Tottle> Kids => room.FamiliesInScene.Where(family => !family.IsLeaving).Select(family => family.Patient);

    protected override void Play()
    {
        room = Require<WR_SceneController>();
        RepeatUntil("the radio is quiet", () => !room.IsRadioPlaying, () => Tap(room.radio));
        WaitUntil("three families wait", () => room.FamiliesInScene.Count == 3);
        Wait(5);
        TakeScreenshot("Three families wait");
        SlideDown();
        Flick(room.rockingHorse, .08f, seconds: .5f);
        Dance();
        SendFamilyToDoctor();
    }

    void SlideDown()
    {
        var bumped = Watch(() => Kids.Any(kid => kid.CurrentState is Tottle.States.BounceOnButtState));
        RepeatUntil("a kid has slid down", bumped, UseSlide);
        WaitForReward("a kid lands on its bottom", bumped);
    }

    void Dance()
    {
        RepeatUntil("the disco is on", () => room.IsRadioPlaying && Kids.Any(kid => kid.IsDancing), () =>
        {
            if (room.radio is { canTouch: true, IsPlaying: false }) Tap(room.radio);
        });
        Wait(2);
        TakeScreenshot("The kids dance");
        RepeatUntil("the disco is over", () => !room.IsRadioPlaying, () => Tap(room.radio));
    }

    void SendFamilyToDoctor()
    {
        WaitUntil("the doctor calls", () => room.doctor.SpeechBubble.IsFullyOpen, LongTimeout);
        var family = room.CurrentFamily!;
        TakeScreenshot("Whose turn is it?");
        RepeatUntil("the family sets out", () => family.IsLeaving, () => Tap(room.doctor.SpeechBubble));
        Wait(3);
        TakeScreenshot("They follow the doctor");
        WaitForReward("the next family comes", () => !room.FamiliesInScene.Contains(family) && room.FamiliesInScene.Count == 3);
    }

    void UseSlide()
    {
        if (room.Slide.topAttachpoint.Attached is WR_Tottle { IsIdle: true } kidAtTop && CanTouch(kidAtTop)) Tap(kidAtTop);
        else if (room.Slide.topAttachpoint.IsAvailable && !Kids.Any(kid => kid.IsOnSlide)) DragKidToSlide();
        Wait(.5f);
    }

    void DragKidToSlide()
    {
        if (Kids.FirstOrDefault(kid => kid is { IsIdle: true, IsBusy: false } && CanTouch(kid)) is not { } kid) return;
        var top = Target.Point(() => room.Slide.topAttachpoint.Transform.Position.Add(y: 1.5f), "the top of the slide");
        Drag(kid, onto: top);
    }
}
