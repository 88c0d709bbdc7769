namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the blood pressure check to the check-up scene.</summary>
static class BloodPressureSetup
{
    /// <summary>Adds the patient's arm with the cuff, the pressure gauge and the pump.</summary>
    public static void AddBloodPressure(this CheckupLayout layout)
    {
        var option = layout.AddOption("Blood pressure", BloodPressureArt.Dial, BloodPressureArt.Cuff, new(0xFFD9DE), new(0xFFE3DC));
        var game = option.Add<BloodPressureController>();
        game.option = option;
        game.childHands = layout.Hands;
        game.armAnimator = game.Object.AddCanvasAnimator(CheckupAnimators.Arm);
        game.armbandScaleValues = [.. Enumerable.Range(0, BloodPressureController.maxPumpCount + 1).Select(GetArmbandScale)];
        game.armGroup = option.GetLayer("Play").AddChild("Arm group");
        var hose = game.armGroup.AddPicture("Hose", BloodPressureArt.Hose, new(900), new(0, 130));
        AddArm(game);
        AddDial(game);
        AddPump(game);
        hose.Rect.FollowJoint(game.pump.bubbleAnimator);

        static Vector3 GetArmbandScale(int pumpCount) => new(1 + .05f * pumpCount, 1 + .13f * pumpCount, 1);
    }

    static void AddArm(BloodPressureController game)
    {
        var arm = game.armGroup.AddChild("Arm", position: new(400, -380));
        arm.FollowJoint(game.armAnimator);
        var horizontalArm = arm.AddChild("Lying", position: new(-590, 0));
        horizontalArm.SetTilt(90);
        (game.handImage, game.armImage) = horizontalArm.AddHand(175);
        game.armband = arm.AddPicture("Armband", BloodPressureArt.Cuff, new(300, 260), new(-200, 12)).Rect;
    }

    static void AddDial(BloodPressureController game)
    {
        var dial = game.armGroup.AddImage("Dial", BloodPressureArt.Dial, new(480), new(170, 320));
        dial.Add<BloodPressureDial>().bloodPressureController = game;
        game.arrow = dial.Rect.AddPicture("Needle", BloodPressureArt.Needle, new(480)).Rect;
    }

    static void AddPump(BloodPressureController game)
    {
        var bulb = game.armGroup.AddChild("Bulb", position: new(-235, 70));
        bulb.FollowJoint(game.armAnimator, CheckupAnimators.Bulb);
        game.pump = bulb.AddImage("Pump", BloodPressureArt.Bulb, new(340, 442)).Add<BloodPressurePump>();
        game.pump.bloodPressureController = game;
        game.pump.bubbleAnimator = game.Object.AddChild("Hose").AddCanvasAnimator(CheckupAnimators.Tube);
    }
}
