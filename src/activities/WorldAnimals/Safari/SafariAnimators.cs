using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;
using static Toybox.JointPair;

/// <summary>Animator controllers of the animals and the photographer in the savannah.</summary>
static class SafariAnimators
{
    /// <summary>Name of the animation event that starts the roar sound.</summary>
    public const string Roar = "Roar";

    /// <summary>Time at which the lion starts to roar with its mouth wide open, in seconds from the start of the clip.</summary>
    const float RoarTime = .45f;

    static readonly Clip roaring = Clip.Once(Roar, seconds: 2.2f, static (pose, t) =>
    {
        float open = InterpolateKeys(t, (0, 0), (.25f, -.35f), (RoarTime, 1.15f), (.6f, 1), (1.6f, 1), (2.2f, 0));
        float shake = SineWave(t, 14) * Plateau(t, RoarTime, .6f, 1.5f, 1.8f);
        pose.Rotate(Body, x: -6 * open);
        pose.Rotate(Neck, x: -14 * open);
        pose.Rotate(Head, x: -12 * open, z: 2.5f * shake);
        pose.Rotate(Jaw, x: 34 * MathF.Max(open, 0) + 2 * shake);
        pose.Squash(Head, -.08f * open);
        pose.RotatePair(Forelegs, z: 7 * open);
        pose.Rotate(Tail, x: -30 * open);
    }) with { Events = [(RoarTime, Roar)] };

    static readonly Clip drinking = Clip.Once("Drink", seconds: 7, static (pose, t) =>
    {
        const float HeadDownTime = .5f, HeadUpTime = 6.4f;
        float down = Plateau(t, 0, HeadDownTime, HeadUpTime, 7);
        float lap = SineWave(t, 3) * Plateau(t, HeadDownTime, .7f, 6.2f, HeadUpTime);
        pose.Rotate(Body, x: 14 * down);
        pose.Rotate(Neck, x: 34 * down);
        pose.Rotate(Head, x: 26 * down + 3 * lap);
        pose.Rotate(Jaw, x: 6 * down + 6 * lap);
        pose.RotatePair(Forelegs, x: -14 * down);
        pose.Rotate(Tail, y: 16 * SineWave(t, 1) * down, x: -20 * down);
    });

    public static readonly AnimatorController Lion = WildAnimators.Animal
        .WithAliases("TapReact1 = Call", "TapReact2 = Tap")
        .With("Lion", WhenTriggered("Roar", roaring), WhenTriggered("Drink", drinking));

    /// <summary>Animator controller of the mother giraffe, which bends down to kiss her calf.</summary>
    public static readonly AnimatorController AdultGiraffe = CreateKissing(neck: 62, head: 4);

    /// <summary>Animator controller of the giraffe calf, which stretches its neck to kiss its mother.</summary>
    public static readonly AnimatorController GiraffeCalf = CreateKissing(neck: -10, head: -22);

    public static readonly AnimatorController Bird = AnimalControllers.Animal
        .WithAliases("Flying = isFlying", "FirstClick = Flutter", "Bounce = Jump");

    public static readonly AnimatorController Photographer = AnimalControllers.Person.With("Photographer",
        CreatePhotoState(1, static (pose, amount) => pose.Rotate(Joint.Body, z: 14 * amount)),
        CreatePhotoState(2, static (pose, amount) =>
        {
            pose.Move(Hips, y: -.3f * amount);
            pose.RotatePair(Legs, x: -30 * amount, z: 16 * amount);
            pose.Rotate(Joint.Body, x: 18 * amount);
        }),
        CreatePhotoState(3, static (pose, amount) =>
        {
            pose.Rotate(LegLeft, x: 38 * amount);
            pose.Rotate(Joint.Body, x: -16 * amount, z: -10 * amount);
            pose.Move(Root, y: .12f * amount);
        }));

    /// <summary>Creates the animation state of the photographer winking and taking a photo.</summary>
    /// <param name="number">Number of the state <c>TakePhoto</c>.</param>
    /// <param name="applyStance">Applies the body pose with a weight from 0 to 1, which briefly overshoots to 1.1.</param>
    static AnimatorState CreatePhotoState(int number, Action<Pose, float> applyStance)
    {
        string name = $"TakePhoto{number}";
        return WhenTriggered(name, Clip.Once(name, seconds: 1.3f, (pose, t) =>
        {
            float amount = InterpolateKeys(t, (0, 0), (.12f, 1.1f), (.25f, 1), (1, 1), (1.3f, 0));
            applyStance(pose, amount);
            pose.RotatePair(Arms, x: -82 * amount, y: -24 * amount, z: 10 * amount);
            pose.RotatePair(Elbows, x: -48 * amount);
            pose.Rotate(Head, x: 8 * amount, z: 6 * amount);
            if (t < 1) pose.Face = Face.Winking;
        })) with { BlendSeconds = .05f };
    }

    /// <summary>Creates the animator controller of a giraffe that bends its neck and head for a kiss.</summary>
    /// <param name="neck">Neck angle during the kiss, in degrees.</param>
    /// <param name="head">Head angle during the kiss, in degrees.</param>
    static AnimatorController CreateKissing(float neck, float head)
    {
        var kissing = Clip.Once("Kissing", seconds: 2.3f, (pose, t) =>
        {
            float amount = Plateau(t, 0, .7f, 1.9f, 2.3f);
            pose.Rotate(Neck, x: neck * amount);
            pose.Rotate(Head, x: head * amount);
        });
        return WildAnimators.Animal.With(new AnimatorLayer("Kiss", WhenTriggered("Kiss", kissing)) { IsAdditive = true });
    }
}
