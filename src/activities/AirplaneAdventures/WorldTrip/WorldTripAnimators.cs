using static Mobbi.AirplaneAdventures.WW_AnimationEvents;
using static Toybox.AnimatorState;
using static Toybox.Curves;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Engine = Mobbi.AirplaneAdventures.Audio_BigPlaneEngine;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animator controllers for the world trip: the plane, the people and the animals.</summary>
static class WorldTripAnimators
{
    /// <summary>Cruising height of the plane above the locations, in units. The locations are out of view from there.</summary>
    public const float CruisingHeight = 30;

    // Height of the plane's centre above its wheels, in units. In flight, the plane rotates about its centre.
    const float CentreHeight = 1.2f;

    static readonly Clip flying = Clip.Loop("Flying", seconds: 4, (pose, t) =>
        PoseInFlight(pose, y: .2f * SineWave(t, .5f), roll: 5 * SineWave(t, .25f), pitch: 2 * SineWave(t, .5f, phase: .25f)));

    const float TakeOffSeconds = 6.8f;

    static readonly Clip takingOff = Clip.Once("TakeOff", TakeOffSeconds, (pose, t) =>
    {
        if (t < WW_Airplane.SkyCameraDelay) PoseInTakeOffRun(pose, t);
        else PoseInArrivalFromBelow(pose, t);
    }) with
    {
        Events = [(.1f, nameof(Engine.PlayIdleLoop)), (2, nameof(Engine.PlaneInitiatedTakeOff)), (2.6f, nameof(Engine.TurnOffGroundMotor))],
    };

    // Moments of the landing clip at which the wheels touch the ground for the first and for the second time, in seconds.
    const float TouchdownTime = 4.1f;
    const float BounceEndTime = 4.55f;

    static readonly Clip landing = Clip.Once("Land", seconds: 6, (pose, t) =>
    {
        if (t < WW_Airplane.GroundCameraDelay) PoseInDive(pose, t);
        else PoseInTouchdown(pose, t);
    }) with
    {
        Events =
        [
            (1.8f, nameof(Engine.PlaneLanded)),
            (WW_Airplane.GroundCameraDelay, nameof(Engine.LandingAudioCoroutine)),
            PlaySound(TouchdownTime, AudioId.Big_Plane_Tire_Skid_02),
            PlaySound(BounceEndTime, AudioId.Big_Plane_Tire_Skid_01),
            (5, AirplaneGreet),
        ],
    };

    static readonly Clip surging = Clip.Once("Thrust", seconds: 2.2f, (pose, t) =>
        PoseInFlight(pose, InterpolateKeys(t, (0, 0), (.35f, .8f), (1.1f, -2.4f), (2.2f, 0)),
        pitch: InterpolateKeys(t, (0, 0), (.35f, -5), (.9f, 9), (2.2f, 0)))) with
    {
        Events = [(.05f, nameof(Engine.ThrustAudioCoroutine)), (.3f, AirplaneRainbowOn), (1.2f, AirplaneRainbowOff)],
    };

    static readonly Clip loopingTheLoop = Clip.Once("Rainbow", seconds: 2.4f, (pose, t) =>
    {
        const float Radius = 4;
        float degrees = InterpolateKeys(t, (0, 0), (2.2f, 360));
        var direction = Angle.Direction(degrees);
        PoseInFlight(pose, -Radius * direction.Y, Radius - Radius * direction.X, pitch: degrees);
    }) with { Events = [(.05f, AirplaneRainbowOn), PlaySound(.1f, AudioId.Rainbow), (1.9f, AirplaneRainbowOff)] };

    static readonly Clip rolling = Clip.Once("BarrelRoll", seconds: 2, (pose, t) =>
        PoseInFlight(pose, y: .6f * Arc(t, .2f, 1.7f), roll: InterpolateKeys(t, (0, 0), (.25f, 15), (1.6f, -372), (2, -360))))
        with { Events = [PlaySound(.2f, AudioId.Big_Plane_Engine_Swoop)] };

    static readonly Clip hopping = Clip.Once("Signal", seconds: 1.2f, (pose, t) =>
    {
        pose.Move(Joint.Root, y: .3f * Arc(t, 0, .4f) + .18f * Arc(t, .4f, .75f));
        pose.Rotate(Joint.Root, z: 3 * SineWave(t, 2.5f) * InterpolateKeys(t, (.6f, 1), (1.2f, 0)));
    }) with { Events = [PlaySound(.02f, AudioId.Prompt)] };

    static readonly Clip waggling =
        Clip.Once("Signal", seconds: 1.2f, (pose, t) => PoseInFlight(pose, roll: 22 * SineWave(t, 2.5f) * Arc(t, 0, 1.2f)))
        with { Events = [PlaySound(.02f, AudioId.Prompt)] };

    public static readonly AnimatorController Plane =
        new AnimatorController("Touring plane") { Ints = ["Tap"] }.With(new AnimatorLayer("Whole plane",
        WhenTriggered("Land", landing),
        WhenTriggered("Reverse", takingOff),
        WhenTriggered("Thrust", surging, condition: "Tap = 1"),
        WhenTriggered("Thrust", loopingTheLoop, condition: "Tap = 2"),
        WhenTriggered("Thrust", rolling, condition: "Tap = 3"),
        WhenTriggered("Signal", waggling, condition: "isAloft"),
        WhenTriggered("Signal", hopping),
        While("isAloft", flying),
        Else(Clip.Loop("Idle", seconds: 1, static (_, _) => { }))));

    static readonly Clip slidingPerson = PlaygroundClips.Sliding with { Events = [PlaySound(.02f, AudioId.Buttslide)] };

    static readonly Clip slidingAnimal = AnimalTricks.Sitting with { Events = [PlaySound(.02f, AudioId.PenguinSlide)] };

    public static readonly AnimatorController Person = AnimalControllers.Person
        .WithAliases("JumpToSlide = Jump")
        .With("Tourist", WhenTriggered("Slide", slidingPerson) with { ExitCondition = "!isSliding" });

    // The boolean parameter keeps the animal in the air, and the trigger only plays a jump at the start.
    public static readonly AnimatorController Animal = AnimalControllers.Animal
        .With("Host",
            WhenTriggered("Happy", WithCall(AnimalClips.Dancing), name: "Happy"),
            WhenTriggered("Excited0", WithCall(AnimalTricks.ChasingTail), name: "Excited0"),
            WhenTriggered("Slide", slidingAnimal) with { ExitCondition = "!isSliding" })
        .WithAliases("JumpToSlide = Jump", "Fly = Jump", "Flying = isFlying", "LoseBalance = Startled", "isHoldingItem = Unused",
            "PutDownItem = Unused");

    // Poses the plane on the runway and in its first climb, until the camera cuts to the sky.
    static void PoseInTakeOffRun(Pose pose, float t)
    {
        const float RunStartTime = 2.2f;
        const float LiftOffTime = 3.1f;
        float runTime = MathF.Max(t - RunStartTime, 0);
        float climbTime = MathF.Max(t - LiftOffTime, 0);
        float distance = InterpolateKeys(t, (.5f, 0), (2.1f, 2.6f)) - 2 * runTime * runTime;
        // The plane also veers away from the camera, so that its wing passes behind the tree on the left.
        pose.Move(Joint.Root, x: distance, y: 1.7f * climbTime * climbTime, z: 2.2f * climbTime * climbTime);
        pose.Rotate(Joint.Root, z: InterpolateKeys(t, (2, 0), (2.4f, 2), (2.9f, 0), (3.9f, -24)));
    }

    // Poses the plane while it climbs into the picture of the sky.
    static void PoseInArrivalFromBelow(Pose pose, float t)
    {
        const float ArrivalSeconds = 1.4f;
        float distance = MathF.Pow((TakeOffSeconds - t) / ArrivalSeconds, 2);
        PoseInFlight(pose, x: 11 * distance, y: -4 * distance, pitch: 18 * distance);
    }

    // Poses the plane while it leaves the picture of the sky, until the camera cuts to the ground.
    static void PoseInDive(Pose pose, float t) =>
        PoseInFlight(pose, x: -2.2f * t * t, y: -1.7f * t * t, pitch: InterpolateKeys(t, (0, 0), (1, -26)));

    // Poses the plane from its approach to its parking position.
    static void PoseInTouchdown(Pose pose, float t)
    {
        const float ParkingTime = 5.6f;
        const float RollSeconds = 3.4f;
        const float DescentSeconds = 1.9f;
        float distance = MathF.Max((ParkingTime - t) / RollSeconds, 0);
        float height = MathF.Max((TouchdownTime - t) / DescentSeconds, 0);
        float bounce = .2f * Arc(t, TouchdownTime, BounceEndTime);
        pose.Move(Joint.Root, x: 16 * distance * distance, y: 4.5f * height * height + bounce);
        pose.Rotate(Joint.Root, z: InterpolateKeys(t, (2.2f, 8), (3.8f, -8), (4.7f, 0), (5.3f, 0), (ParkingTime, 2), (6, 0)));
    }

    static ClipEvent PlaySound(float time, AudioId id) => (time, PlayAudio, id.ToString());

    static Clip WithCall(Clip clip) => clip with { Events = [(.1f, "Call")] };

    /// <summary>Sets the plane's pose in flight, relative to its cruising position.</summary>
    /// <param name="pitch">Pitch of the plane, in degrees. Positive with the nose up.</param>
    static void PoseInFlight(Pose pose, float x = 0, float y = 0, float roll = 0, float pitch = 0)
    {
        var rotation = Angle.Euler(roll, 0, -pitch);
        var position = new Vector3(x, CruisingHeight + CentreHeight + 1.1f + y, -3) - Vector3.Transform(new(0, CentreHeight, 0), rotation);
        pose.Move(Joint.Root, position.X, position.Y, position.Z);
        pose.Rotate(Joint.Root, rotation);
    }
}
