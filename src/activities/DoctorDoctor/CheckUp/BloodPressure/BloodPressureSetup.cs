namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the blood pressure check to the check-up scene.</summary>
static class BloodPressureSetup
{
    /// <summary>Adds the patient's arm with the cuff, the pressure gauge and the pump.</summary>
    public static void AddBloodPressure(this CheckupLayout layout)
    {
        var option = layout.AddOption("Blood pressure", BloodPressureArt.Dial, BloodPressureArt.Cuff, new(0xFFD9DE), new(0xFFE3DC));
        var controller = option.Add<BloodPressureController>();
        controller.option = option;
        controller.childHands = layout.Hands;
        controller.armAnimator = controller.Object.AddCanvasAnimator(CheckupAnimators.Arm);
        controller.armbandScaleValues = [.. Enumerable.Range(0, BloodPressureController.maxPumpCount + 1).Select(GetArmbandScale)];
        controller.armGroup = option.GetLayer("Play").AddChild("Arm group");
        var hose = controller.armGroup.AddPicture("Hose", BloodPressureArt.Hose, new(900), new(0, 130));
        AddArm(controller);
        AddDial(controller);
        AddPump(controller);
        hose.Rect.FollowJoint(controller.pump.bubbleAnimator);

        static Vector3 GetArmbandScale(int pumpCount) => new(1 + .05f * pumpCount, 1 + .13f * pumpCount, 1);
    }

    static void AddArm(BloodPressureController controller)
    {
        var arm = controller.armGroup.AddChild("Arm", position: new(400, -380));
        arm.FollowJoint(controller.armAnimator);
        var horizontalArm = arm.AddChild("Lying", position: new(-590, 0));
        horizontalArm.SetTilt(90);
        (controller.handImage, controller.armImage) = horizontalArm.AddHand(175);
        controller.armband = arm.AddPicture("Armband", BloodPressureArt.Cuff, new(300, 260), new(-200, 12)).Rect;
    }

    static void AddDial(BloodPressureController controller)
    {
        var dial = controller.armGroup.AddImage("Dial", BloodPressureArt.Dial, new(480), new(170, 320));
        dial.Add<BloodPressureDial>().bloodPressureController = controller;
        controller.arrow = dial.Rect.AddPicture("Needle", BloodPressureArt.Needle, new(480)).Rect;
    }

    static void AddPump(BloodPressureController controller)
    {
        var bulb = controller.armGroup.AddChild("Bulb", position: new(-235, 70));
        bulb.FollowJoint(controller.armAnimator, CheckupAnimators.Bulb);
        controller.pump = bulb.AddImage("Pump", BloodPressureArt.Bulb, new(340, 442)).Add<BloodPressurePump>();
        controller.pump.bloodPressureController = controller;
        controller.pump.bubbleAnimator = controller.Object.AddChild("Hose").AddCanvasAnimator(CheckupAnimators.Tube);
    }
}
