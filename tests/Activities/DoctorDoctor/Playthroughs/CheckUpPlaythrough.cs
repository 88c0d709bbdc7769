using Toybox.Toys.Practices;

using static Mobbi.DoctorDoctor.HandwashingController;

namespace Mobbi.DoctorDoctor.Tests;

/// <summary>Automated playthrough of the check-up: completes three examinations, which earn the patient a teddy bear.</summary>
sealed class CheckUpPlaythrough() : Playthrough("DoctorDoctor/CheckUp")
{
    enum MeasuringMethod { Arrows, Drag, Tap }

    protected override void Play()
    {
        var room = Require<CheckupSceneController>();
        WaitUntil("a patient is there", () => room is { IsCelebrating: false, ActiveCheckupTottle: not null });
        var patient = room.ActiveCheckupTottle!;
        RepeatUntil("three checks are ticked", () => room.IsCelebrating, () => PlayNextCheck(room));
        Wait(2);
        TakeScreenshot("The doctor signs");
        WaitUntil("the teddy is caught", () => patient.IsHoldingProp);
        TakeScreenshot("A teddy for the patient");
        WaitForReward("the patient has a teddy", () => patient.IsHoldingProp);
        WaitUntil("the next family comes", () => room.ActiveCheckupTottle != patient);
    }

    void PlayNextCheck(CheckupSceneController room)
    {
        if (room.ActiveCheckupOption is { IsInPlace: true, IsComplete: false } openCheck)
        {
            PlayCheck(openCheck);
            return;
        }
        if (!room.checkupClipboard.IsInPlace) return;
        var remainingChecks = room.options.FindAll(option => option is { IsClipboardActive: true, IsComplete: false });
        if (remainingChecks.Count > 0) Tap(PickRandom(remainingChecks).clipboardOption.GetInChildren<UiButton>()!);
    }

    void PlayCheck(CheckupOption option)
    {
        // Sometimes waits for the idle prompt first.
        Wait(PickRandom(1.5f, 9));
        RepeatUntil($"the {option.Name} is done", () => option.IsComplete, () => PlayStep(option));
        TakeScreenshot($"{option.Name}: done");
    }

    void PlayStep(CheckupOption option)
    {
        if (option.Get<BloodPressureController>() is { } pressure) Pump(pressure);
        else if (option.Get<CheckupEyeTestController>() is { } eyes) LookAt(eyes);
        else if (option.Get<CheckupHearingController>() is { } hearing) Listen(hearing.hearingMatch!);
        else if (option.Get<HandwashingController>() is { } washing) Wash(washing);
        else Measure(Require<CheckupHeightController>());
    }

    void Pump(BloodPressureController pressure)
    {
        bool tapsDial = HappensOnceIn(5);
        if (tapsDial && FindAll<BloodPressureDial>().Find(candidate => CanTouch(candidate)) is { } dial) Tap(dial);
        else Tap(pressure.pump);
        // Sometimes pauses so long that air escapes from the cuff.
        if (pressure.IsComplete) return;
        float pause = HappensOnceIn(6) ? 4.5f : 0;
        Wait(pause);
    }

    bool HappensOnceIn(int times) => PickRandom([.. Enumerable.Range(1, times)]) == times;

    void LookAt(CheckupEyeTestController test)
    {
        if (test.icons.Find(static icon => icon.IsWanted) is { } wanted) Tap(wanted);
    }

    void Listen(CheckupHearingMatch match)
    {
        if (match.activeCards is not [.., var sound] cards || !cards.TrueForAll(card => card.isTappable)) return;
        Tap(match.selectedCard == sound ? cards.First(card => card.Value == sound.Value) : sound);
    }

    void Measure(CheckupHeightController height)
    {
        var stick = height.measuringStickPivot;
        var range = height.correctHeightRange;
        if (!stick.IsShown()) return;
        var head = Target.Point(() => stick.Position with { Y = (range.X + range.Y) / 2 }, "the top of the head");
        // Moves the measuring stick with the arrow buttons, with a drag, or with a tap at the height of the head.
        var method = PickRandom(MeasuringMethod.Arrows, MeasuringMethod.Arrows, MeasuringMethod.Drag, MeasuringMethod.Tap);
        if (method == MeasuringMethod.Drag && CanTouch(height.measuringStick))
            Drag(height.measuringStick, onto: head, holdSeconds: .8f);
        else if (method == MeasuringMethod.Tap) Tap(head);
        else Tap(stick.Position.Y < range.Y ? height.upArrow : height.downArrow);
    }

    void Wash(HandwashingController game)
    {
        if (game.Interaction == InteractionID.Wash) FlickGermInSomeRuns();
        if (game.Interaction == InteractionID.Wash) Rub(game.leftHandwashingHand, over: game.leftHandwashingHand.handImage, seconds: 2);
        else if (game.Interaction == InteractionID.Wipe) DryHands(game);
        else if (game.BubblesSpawned) Tap(game.leftHandwashingHand);
        else if (game.handwashingSoap.isActive) PutSoapOnHands(game);
    }

    void FlickGermInSomeRuns()
    {
        if (PickRandom(false, true) && FindAll<HandwashingGerm>().Find(germ => CanTouch(germ)) is { } germ) Flick(germ, .2f, .1f);
    }

    void DryHands(HandwashingController game)
    {
        bool tapsTowel = PickRandom(false, true);
        if (!tapsTowel)
        {
            Rub(game.handwashingWipe, over: game.leftHandwashingHand.handImage, seconds: 1.2f);
            return;
        }
        Tap(game.handwashingWipe);
        Wait(2.5f);
    }

    void PutSoapOnHands(HandwashingController game)
    {
        bool dragsSoap = PickRandom(false, true);
        if (dragsSoap)
        {
            Rub(game.handwashingSoap, over: game.leftHandwashingHand.handImage, "there is plenty of soap", () => game.IsMaxBubbles);
            return;
        }
        Wait(.6f);
        Tap(game.handwashingSoap);
        Wait(1.2f);
        TakeScreenshot("Soap on the hands");
        Wait(1.6f);
    }
}
