using static Toybox.AnimatorState;
using static Toybox.Curves;
using AudioId = Mobbi.AirplaneAdventures.AtTheAirportController.AudioId;
using Face = Toybox.Toys.Faces.Face;

namespace Mobbi.AirplaneAdventures;

/// <summary>Animator controllers for the airport scene: visitors, the airliner and the X-ray scanner.</summary>
static class AirportAnimators
{
    // Distance along the z axis between the airliner's parking position and the runway, in units.
    const float RunwayDistance = 4.5f;

    // Moments of the landing clip, in seconds: the wheels touch the ground, touch it again after a bounce, turn off the runway and stop.
    const float TouchdownTime = 2.6f;
    const float BounceEndTime = 3.1f;
    const float TurnTime = 3.2f;
    const float ParkedTime = 6;

    // Moments of the take-off clip, in seconds: the plane reaches the runway, starts to accelerate and leaves the ground.
    const float RunwayReachedTime = 2.6f;
    const float RunStartTime = 2.8f;
    const float LiftOffTime = 3.7f;

    static readonly Clip staggering = Clip.Once("Staggering", seconds: 1.2f, (pose, t) =>
    {
        float lean = InterpolateKeys(t, (0, 0), (.15f, 1), (.7f, .8f), (1, -.15f), (1.2f, 0));
        float steps = lean * SineWave(t, 4);
        pose.Rotate(Joint.Hips, x: 26 * lean);
        pose.Rotate(Joint.Head, x: -22 * lean);
        pose.Rotate(Joint.LegRight, x: 35 * steps - 20 * lean);
        pose.Rotate(Joint.LegLeft, x: -35 * steps - 20 * lean);
        pose.RotatePair(JointPair.Arms, x: 45 * steps, z: 65 * lean);
        pose.FaceIndex = (int)Face.Surprised;
    });

    static readonly Clip landing = Clip.Once("Land", seconds: 6.5f, (pose, t) =>
    {
        float approach = MathF.Max(1 - t / ParkedTime, 0);
        float descent = MathF.Max(1 - t / TouchdownTime, 0);
        float distance = 26 * approach * approach;
        float height = 4.5f * descent * descent + .14f * Arc(t, TouchdownTime, BounceEndTime);
        float runwayOffset = InterpolateKeys(t, (TurnTime, RunwayDistance), (ParkedTime, 0));
        pose.Move(Joint.Root, x: distance, y: height, z: runwayOffset);
        pose.Rotate(Joint.Root, y: InterpolateKeys(t, (3, 0), (4.3f, -24), (ParkedTime, 0)),
            z: InterpolateKeys(t, (0, 4), (2.2f, -7), (3.3f, 0), (5.7f, 0), (ParkedTime, 1.5f), (6.4f, 0)));
    }) with
    {
        Events =
        [
            (TouchdownTime, nameof(BigAirplane.PlayWheelTouchSfx)),
            (2.7f, nameof(BigAirplane.PlayIdleLoop)),
            (BounceEndTime, nameof(BigAirplane.PlayTireSkid)),
            (TurnTime, nameof(BigAirplane.WakeUpSleepingVisitors)),
            (5.8f, nameof(BigAirplane.TurnOffGroundMotor)),
        ],
    };

    static readonly Clip takingOff = Clip.Once("TakeOff", seconds: 7, (pose, t) =>
    {
        float runTime = MathF.Max(t - RunStartTime, 0);
        float climbTime = MathF.Max(t - LiftOffTime, 0);
        float distance = InterpolateKeys(t, (0, 0), (RunwayReachedTime, 5)) - 1.9f * runTime * runTime;
        float height = 1.1f * climbTime * climbTime;
        float runwayOffset = InterpolateKeys(t, (0, 0), (RunwayReachedTime, RunwayDistance));
        pose.Move(Joint.Root, x: distance, y: height, z: runwayOffset);
        pose.Rotate(Joint.Root, y: InterpolateKeys(t, (0, 0), (1.2f, -24), (RunwayReachedTime, 0)),
            z: InterpolateKeys(t, (RunwayReachedTime, 0), (2.9f, 1.5f), (3.5f, 0), (4.6f, -18)));
    }) with
    {
        Events =
        [
            (2.7f, nameof(BigAirplane.PlaneInitiatedTakeOff)),
            (RunStartTime, nameof(BigAirplane.TurnOffGroundMotor)),
            (3.6f, nameof(BigAirplane.WakeUpSleepingVisitors)),
            (5.6f, nameof(BigAirplane.PlaneFlewOffScreen)),
        ],
    };

    static readonly Clip scanning =
        Clip.Once("Scanning", seconds: 6, (pose, t) => pose.Move(Joint.Root, y: .9f * (1 - MathF.Cos(t * MathF.PI)))) with
    {
        Events = [(.02f, nameof(AudioId.XRay_On)), (.4f, nameof(AudioId.XRay_Loop)), (5.6f, nameof(AudioId.XRay_Complete))],
    };

    public static readonly AnimatorController Visitor = AnimalControllers.Person
        .WithAliases("LooseBallance = LoseBalance", "Threaten = ShakeFist")
        .With("Traveller", PersonGestures.CreateFeeling("Stagger", staggering));

    public static readonly AnimatorController Airliner =
        new("Airliner", new AnimatorLayer("Whole plane", WhenTriggered("Reverse", takingOff) with { HoldSeconds = 60 },
            Else(landing))) { Triggers = ["Reverse"] };

    public static readonly AnimatorController Scanner = new("Scanner",
        new AnimatorLayer("Bar", WhenTriggered("DoXRay", scanning), Else(Clip.Loop("Idle", seconds: 1, static (_, _) => { })))
        {
            Transitions = [new("Reset", From: null, "Idle") { Trigger = "Reset" }],
        })
    {
        Triggers = ["DoXRay", "Reset"],
    };
}
