using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.FoodFun;

/// <summary>Animations for people, animals and food in the food play set.</summary>
static class FoodAnimators
{
    /// <summary>Name of the animation event fired when a character has lifted an item.</summary>
    public const string EffortEnd = "EffortEnd";

    /// <summary>Name of the animation event fired when a hand touches the mixer's switch.</summary>
    public const string MixerTurnedOn = "MixerTurnedOn";

    /// <summary>Time in the clip when the baker presses the mixer's switch, in seconds.</summary>
    const float SwitchPressTime = .48f;

    /// <summary>Animation clip of the chef swaying, tossing and catching a pizza.</summary>
    static readonly Clip tossing = Clip.Once("TossPizza", seconds: 2.7f, static (pose, t) =>
    {
        const float ThrowTime = 1.08f, CatchTime = 2.35f;
        float hold = Rise(t, 0, .2f);
        float sway = SineWave(t, 2) * Plateau(t, .1f, .3f, .7f, .9f);
        float crouch = InterpolateKeys(t, (.8f, 0), (ThrowTime, 1), (1.22f, -.5f), (1.5f, 0), (2.25f, 0), (2.38f, .9f), (2.7f, 0));
        float reach = InterpolateKeys(t, (ThrowTime, 0), (1.25f, 1), (2.1f, .8f), (CatchTime, 0));
        pose.Squash(Root, .18f * crouch);
        pose.Rotate(Joint.Body, x: 10 * crouch - 9 * reach, y: 16 * sway, z: 7 * SineWave(t, 2.5f) * reach);
        pose.RotatePair(Arms, x: -58 * hold - 44 * reach, y: -12 * hold + 34 * reach);
        pose.RotatePair(Elbows, x: -38 * hold * (1 - reach), y: -26 * hold);
        pose.Rotate(Head, x: -24 * reach, z: -8 * sway);
        pose.Face = t switch
        {
            < 1.1f => Face.Singing,
            < 2.3f => Face.Surprised,
            _ => Face.Laughing,
        };
    }) with { Events = [(1.05f, HandClips.Grab), (2.32f, EffortEnd)] };

    /// <summary>Animation clip of the baker raising a finger and pressing the mixer's switch.</summary>
    static readonly Clip switchingOn = Clip.Once("TurnOnMixer", seconds: 1.1f, static (pose, t) =>
    {
        float raise = InterpolateKeys(t, (0, 0), (.3f, 1), (.8f, .8f), (1.1f, 0));
        float press = InterpolateKeys(t, (.3f, 0), (SwitchPressTime, 1), (.65f, .9f), (1, 0));
        pose.Rotate(Joint.Body, x: 20 * press - 7 * raise, y: -14 * press);
        pose.Rotate(ArmRight, x: -140 * raise + 42 * press);
        pose.Rotate(LegLeft, x: 24 * press);
        pose.Squash(Root, .08f * press);
        pose.Face = Face.Cheeky;
    }) with { Events = [(SwitchPressTime, MixerTurnedOn)] };

    static readonly Clip swishing =
        Clip.Once("TailSwish", seconds: .8f, static (pose, t) => pose.Rotate(Tail, y: 40 * SineWave(t, 5) * Arc(t, 0, .8f)));

    public static readonly AnimatorController Person = AnimalControllers.Person
        .WithAliases("cakeCelebration = Cheer", "startDriving = Happy", "Surprised = Startled")
        .With("Food person",
        [
            .. PersonGestures.CreateGesture("LiftUpItem",
                HandClips.Lifting with { Events = [.. HandClips.Lifting.Events, (.9f, EffortEnd)] },
                until: "isDragged"),
            WhenTriggered("TossPizza", tossing),
            WhenTriggered("TurnOnMixer", switchingOn),
            WhenTriggered("Impatient", ImpatienceClips.Stamping, condition: "impatientLevel > 2.5", name: "Impatient"),
            WhenTriggered("Impatient", ImpatienceClips.Hailing, condition: "impatientLevel > 1.5", name: "Impatient"),
            WhenTriggered("Impatient", ImpatienceClips.Tapping, name: "Impatient"),
        ]);

    /// <summary>
    /// Animator controller for the pug in the park. The tail has its own layer, the last one, so that the pug can wag it while running.
    /// </summary>
    public static readonly AnimatorController Pug = AnimalControllers.Animal.WithAliases("Bark = Call")
        .With(new AnimatorLayer("Tail", WhenTriggered("TailSwish", swishing)) { IsAdditive = true });

    public static readonly AnimatorController Bird =
        AnimalControllers.Animal.WithAliases("Bounce = Jump", "FirstClick = Flutter", "Flying = isFlying");

    /// <summary>Animator controller for food items, which can bounce to prompt an idle player.</summary>
    public static readonly AnimatorController Item = ObjectControllers.Default.WithAliases("Prompt = Bounce");
}
