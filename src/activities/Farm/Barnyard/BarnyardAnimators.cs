using static Mobbi.Farm.GM_Controller;
using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Animator controllers for the barnyard animals, doors and tractor.</summary>
static class BarnyardAnimators
{
    /// <summary>Duration of the tractor's drive onto the screen, and of its drive back off, in seconds.</summary>
    public const float DriveTime = 2.8f;

    const float DoorClosingTime = .7f;
    const float OpenAngle = 103;
    const float Forever = float.PositiveInfinity;

    // Animation clip of the rooster, who takes a deep breath and crows on tiptoe.
    static readonly Clip crowing = Clip.Once("Crowing", seconds: 2.1f, (pose, t) =>
    {
        float breath = InterpolateKeys(t, (0, 0), (.3f, 1), (.45f, 0));
        float crow = InterpolateKeys(t, (.3f, 0), (.48f, 1.1f), (.6f, 1), (1.6f, 1), (2.1f, 0));
        pose.Squash(Root, .25f * breath - .25f * crow);
        pose.Rotate(Hips, x: 12 * breath - 20 * crow);
        pose.Rotate(Head, x: -28 * crow, z: 5 * SineWave(t, 9) * crow);
        pose.Rotate(Jaw, x: 40 * crow);
        pose.RotatePair(Arms, z: (70 + 25 * SineWave(t, 6)) * crow);
        pose.CloseEyes(crow);
    }) with { Events = [(.35f, FarmAnimEvents.Call), (.55f, FarmCharacterAnimEvents.ReactToCockADoodleDoo)] };

    static readonly Clip doorOpening = CreateDoorClip("Opening", seconds: .8f, AudioId.DoorOpen,
        t => OpenAngle * InterpolateKeys(t, (0, 0), (.35f, 1.1f), (.55f, .96f), (.8f, 1)));

    static readonly Clip doorClosing = CreateDoorClip("Closing", DoorClosingTime, AudioId.DoorClose,
        t => OpenAngle * (1 - Easing.Bounce.Out(t / DoorClosingTime)));

    static readonly Clip doorKnocking = CreateDoorClip("Knocking", seconds: 1.4f, AudioId.DoorKnock,
        t => 20 * (Arc(t, 0, .25f) + Arc(t, .3f, .55f) + 1.5f * Arc(t, .75f, 1.3f)));

    static readonly Clip doorJumping = CreateDoorClip("Jumping", seconds: .8f, AudioId.DoorKnock,
        t => 45 * MathF.Abs(DampedOscillation(t, frequency: 2.5f, damping: 5)));

    static readonly Clip unloading = Clip.Once("Unload", seconds: 1, (pose, t) =>
    {
        pose.Rotate(Joint.Body, x: 4 * DampedOscillation(t, frequency: 2));
        pose.Move(Scoop, y: -.55f * InterpolateKeys(t, (0, 0), (.25f, 1)));
    });

    public static readonly AnimatorController Animal = AnimalControllers.Animal
        .WithAliases("IsAsleep = isSleeping", "IsEyesOpen = EyesOpen", "DoSleepy = Sleep", "DoEat = Eat", "DoStartle = Startled",
            "DoFly = Fly", "DoFlyLand = Land")
        .With("Farm animal",
            WhenTriggered("DoWakeUp", AnimalSleepClips.WakingUp.WithCall(at: .5f)) with { BlendSeconds = .3f },
            WhenTriggered("DoTap", AnimalClips.Calling.WithCall()),
            WhenTriggered("DoTap2", AnimalMoodClips.Giggling.WithCall()),
            // Unlike other animals, this one does not stand on its hind legs, because the top of the doorway would hide its face.
            WhenTriggered("DoSignal", AnimalClips.Dancing.WithCall(at: .4f)));

    public static readonly AnimatorController Rooster = Animal.WithClips("Rooster", state => state.Trigger == "DoTap" ? crowing : null);

    public static readonly AnimatorController Door = new AnimatorController("Barn door")
        .With(new AnimatorLayer("Leaves",
            WhenTriggered("DoOpen", doorOpening) with { HoldSeconds = Forever, BlendSeconds = .05f },
            WhenTriggered("DoClose", doorClosing) with { BlendSeconds = .05f },
            Else(Clip.Loop("Shut", seconds: 1, (_, _) => { }))))
        .With(new AnimatorLayer("Rattling",
            WhenTriggered("DoSignal", doorKnocking),
            WhenTriggered("DoStartle", doorJumping)) { IsAdditive = true });

    public static readonly AnimatorController Tractor = new AnimatorController("Tractor")
        .With(new AnimatorLayer("Trip",
            WhenTriggered("DoDriveIn", CreateDriveClip("DriveIn", FarmTractorAnimEvents.SceneEntered)),
            WhenTriggered("DoUnload", unloading) with { HoldSeconds = Forever },
            WhenTriggered("DoDriveOut", CreateDriveClip("DriveOut", FarmTractorAnimEvents.SceneLeft)),
            WhenTriggered("DoDriveThru", CreateDriveClip("DriveThru")) with { HoldSeconds = Forever },
            Else(RideClips.Still, name: "Idle")))
        .With(new AnimatorLayer("Engine", While("IsEngineRunning", RideClips.Chugging)) { IsAdditive = true });

    // Creates an animation clip that moves both leaves of a barn door and plays a sound.
    static Clip CreateDoorClip(string name, float seconds, string sound, Func<float, float> getDegrees)
    {
        var clip = Clip.Once(name, seconds, (pose, t) =>
        {
            pose.Rotate(DoorLeft, y: getDegrees(t));
            pose.Rotate(DoorRight, y: -getDegrees(t));
        });
        return clip with { Events = [(.02f, FarmAnimEvents.Effect, sound)] };
    }

    // Creates an animation clip of the driving tractor with a full, swaying scoop.
    static Clip CreateDriveClip(string name, string? arrivalEvent = null)
    {
        var clip = Clip.Once(name, DriveTime + .3f, (pose, t) => pose.Rotate(Scoop, x: -6 + 3 * SineWave(t, 3)));
        return arrivalEvent is null ? clip : clip with { Events = [(DriveTime, arrivalEvent)] };
    }
}
