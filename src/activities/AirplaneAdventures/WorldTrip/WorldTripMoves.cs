using static Mobbi.AirplaneAdventures.WW_AnimationEvents;
using static Toybox.AnimatorState;
using static Toybox.Curves;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Engine = Mobbi.AirplaneAdventures.Audio_BigPlaneEngine;

namespace Mobbi.AirplaneAdventures;

/// <summary>The flights of the touring plane, and what its passengers and their hosts can do.</summary>
static class WorldTripMoves
{
    /// <summary>How high above the lands it flies, where none of them is in the picture.</summary>
    public const float Cruise = 30;

    // The plane turns about its wheels; in the air it has to turn about its middle, which is so far above them.
    const float Middle = 1.2f;

    static readonly Clip flying =
        Clip.Loop("Flying", 4, (pose, t) => Aloft(pose, y: .2f * Swing(t, .5f), roll: 5 * Swing(t, .25f), nose: 2 * Swing(t, .5f, .25f)));

    static readonly Clip takingOff = Clip.Once("TakeOff", 6.8f, (pose, t) =>
    {
        if (t >= WW_Airplane.CameraCut)
        {
            float far = MathF.Pow((6.8f - t) / 1.4f, 2);
            Aloft(pose, 11 * far, -4 * far, nose: 18 * far);
            return;
        }
        float run = MathF.Max(t - 2.2f, 0), climb = MathF.Max(t - 3.1f, 0);
        pose.Move(Joint.Root, Keys(t, .5f, 0, 2.1f, 2.6f) - 2 * run * run, 1.7f * climb * climb);
        pose.Turn(Joint.Root, z: Keys(t, 2, 0, 2.4f, 2, 2.9f, 0, 3.9f, -24));
    }) with
    {
        Events = [(.1f, nameof(Engine.PlayIdleLoop)), (2, nameof(Engine.PlaneInitiatedTakeOff)), (2.6f, nameof(Engine.TurnOffGroundMotor))],
    };

    static readonly Clip landing = Clip.Once("Land", 6, (pose, t) =>
    {
        if (t < WW_Airplane.CameraReturn)
        {
            Aloft(pose, -2.2f * t * t, -1.7f * t * t, nose: Keys(t, 0, 0, 1, -26));
            return;
        }
        float far = MathF.Max((5.6f - t) / 3.4f, 0), high = MathF.Max((4.1f - t) / 1.9f, 0);
        pose.Move(Joint.Root, 16 * far * far, 4.5f * high * high + .2f * Arc(t, 4.1f, 4.55f));
        pose.Turn(Joint.Root, z: Keys(t, 2.2f, 8, 3.8f, -8, 4.7f, 0, 5.3f, 0, 5.6f, 2, 6, 0));
    }) with
    {
        Events =
        [
            (1.8f, nameof(Engine.PlaneLanded)), (2.2f, nameof(Engine.LandingAudioCoroutine)), Hear(4.1f, AudioId.Big_Plane_Tire_Skid_02),
            Hear(4.55f, AudioId.Big_Plane_Tire_Skid_01), (5, AirplaneGreet),
        ],
    };

    static readonly Clip thrusting = Clip.Once("Thrust", 2.2f, (pose, t) =>
        Aloft(pose, Keys(t, 0, 0, .35f, .8f, 1.1f, -2.4f, 2.2f, 0), nose: Keys(t, 0, 0, .35f, -5, .9f, 9, 2.2f, 0))) with
    {
        Events = [(.05f, nameof(Engine.ThrustAudioCoroutine)), (.3f, AirplaneRainbowOn), (1.2f, AirplaneRainbowOff)],
    };

    static readonly Clip looping = Clip.Once("Rainbow", 2.4f, (pose, t) =>
    {
        float degrees = Keys(t, 0, 0, 2.2f, 360);
        var way = Angle.Direction(degrees);
        Aloft(pose, -4 * way.Y, 4 - 4 * way.X, nose: degrees);
    }) with { Events = [(.05f, AirplaneRainbowOn), Hear(.1f, AudioId.Rainbow), (1.9f, AirplaneRainbowOff)] };

    static readonly Clip rolling =
        Clip.Once("BarrelRoll", 2, (pose, t) => Aloft(pose, y: .6f * Arc(t, .2f, 1.7f), roll: Keys(t, 0, 0, .25f, 15, 1.6f, -372, 2, -360)))
        with { Events = [Hear(.2f, AudioId.Big_Plane_Engine_Swoop)] };

    static readonly Clip hopping = Clip.Once("Signal", 1.2f, (pose, t) =>
    {
        pose.Move(Joint.Root, y: .3f * Arc(t, 0, .4f) + .18f * Arc(t, .4f, .75f));
        pose.Turn(Joint.Root, z: 3 * Swing(t, 2.5f) * Keys(t, .6f, 1, 1.2f, 0));
    }) with { Events = [Hear(.02f, AudioId.Prompt)] };

    static readonly Clip waggling = Clip.Once("Signal", 1.2f, (pose, t) => Aloft(pose, roll: 22 * Swing(t, 2.5f) * Arc(t, 0, 1.2f)))
        with { Events = [Hear(.02f, AudioId.Prompt)] };

    public static readonly AnimatorController Plane =
        new AnimatorController("Touring plane") { Ints = ["Tap"] }.With(new AnimatorLayer("Whole plane",
        On("Land", landing),
        On("Reverse", takingOff),
        On("Thrust", thrusting, "Tap = 1"),
        On("Thrust", looping, "Tap = 2"),
        On("Thrust", rolling, "Tap = 3"),
        On("Signal", waggling, "isAloft"),
        On("Signal", hopping),
        While("isAloft", flying),
        Else(Clip.Loop("Idle", 1, static (_, _) => { }))));

    public static readonly AnimatorController Person = AnimalMoves.Person.WithAliases("JumpToSlide = Jump")
        .With("Tourist", On("Slide", RompClips.Sliding with { Events = [Hear(.02f, AudioId.Buttslide)] }) with { Until = "!isSliding" });

    // Flying goes on by its switch; the trigger only gives the first hop.
    public static readonly AnimatorController Animal = AnimalMoves.Animal
        .With("Host",
            On("Happy", Calling(AnimalClips.Dancing), called: "Happy"),
            On("Excited0", Calling(AnimalTricks.ChasingTail), called: "Excited0"),
            On("Slide", AnimalTricks.Sitting with { Events = [Hear(.02f, AudioId.PenguinSlide)] }) with { Until = "!isSliding" })
        .WithAliases("JumpToSlide = Jump", "Fly = Jump", "Flying = isFlying", "LoseBalance = Startled", "isHoldingItem = Unused",
            "PutDownItem = Unused");

    static ClipEvent Hear(float time, AudioId id) => (time, PlayAudio, id.ToString());

    static Clip Calling(Clip clip) => clip with { Events = [(.1f, "Call")] };

    /// <param name="nose">Degrees up.</param>
    static void Aloft(Pose pose, float x = 0, float y = 0, float roll = 0, float nose = 0)
    {
        var turn = Angle.Euler(roll, 0, -nose);
        var place = new Vector3(x, Cruise + Middle + 1.1f + y, -3) - Vector3.Transform(new(0, Middle, 0), turn);
        pose.Move(Joint.Root, place.X, place.Y, place.Z);
        pose.Turn(Joint.Root, turn);
    }
}
