using Mobbi.Props;

namespace Toybox.Toys.Motion;

using static Toybox.Joint;

/// <summary>
/// Moves food or a drink to a character's mouth while an eating or drinking clip plays, with whichever hand holds it. The clips alone move
/// only the right hand, and start with the arm hanging down.
/// </summary>
sealed class HandToMouth
{
    // Duration of the hand's movement to the mouth, and of its movement back, in seconds.
    const float ReachSeconds = .3f;

    // Heights at which food and drinks touch the mouth, as fractions of their own height.
    const float FoodContactHeight = .5f;
    const float DrinkContactHeight = .75f;

    static readonly Clip[] mealClips = [FigureHandClips.Eating, SeatedClips.SittingEating, FigureHandClips.Drinking];
    static readonly Joint[] rightArm = [ArmRight, ElbowRight, HandRight];

    readonly Pose pose = new();
    Vector3? mouthOffset;

    /// <summary>Current bite or sip of a character.</summary>
    /// <param name="Time">Time within the clip, in seconds.</param>
    /// <param name="ContactHeight">Height at which the food or drink touches the mouth, as a fraction of its own height.</param>
    /// <param name="Meal">Transform of the food or drink.</param>
    readonly record struct Bite(Clip Clip, float Time, Transform Meal, bool IsInRightHand, float ContactHeight)
    {
        /// <summary>Progress of the hand's movement to the mouth, from 0 to 1. Returns to 0 at the end of the clip.</summary>
        public float ReachProgress => Math.Clamp(MathF.Min(Time, Clip.Length - Time) / ReachSeconds, 0, 1);
    }

    public void Apply(RiggedModelRenderer toy, Animator animator, Transform? rightHand, Transform? leftHand)
    {
        if (FindBite(animator, rightHand, leftHand) is not { } bite) return;
        pose.Clear();
        bite.Clip.Apply(pose, bite.Time);
        if (bite.IsInRightHand) PoseRightArm(toy, bite.ReachProgress);
        else PoseLeftArm(toy, bite.ReachProgress);
        bool isRightArmFree = !bite.IsInRightHand && rightHand is { Children.Count: 0 };
        if (isRightArmFree) RestRightArm(toy, bite.ReachProgress);
        MoveMealToMouth(toy, bite);
    }

    static Bite? FindBite(Animator animator, Transform? rightHand, Transform? leftHand)
    {
        if (animator.CurrentState()?.Clip is not { } clip || !mealClips.Contains(clip)) return null;
        bool isDrink = clip == FigureHandClips.Drinking;
        var rightMeal = FindMeal(rightHand, isDrink);
        var meal = rightMeal ?? FindMeal(leftHand, isDrink);
        if (meal is null) return null;
        float time = MathF.Min(animator.GetProgress(), 1) * clip.Length;
        return new(clip, time, meal, IsInRightHand: rightMeal is not null, isDrink ? DrinkContactHeight : FoodContactHeight);
    }

    void MoveMealToMouth(RiggedModelRenderer toy, Bite bite)
    {
        var shoulder = toy[bite.IsInRightHand ? ArmRight : ArmLeft];
        if (shoulder is null || toy[Head] is not { } head || bite.Meal.Object.GetInChildren<Renderer>() is not { } renderer) return;
        mouthOffset ??= EatingSetup.GetMouthPosition(toy.RiggedModel);
        LowerArm(shoulder, renderer.Bounds, head.PointToWorld(mouthOffset.Value), bite.ContactHeight, bite.ReachProgress);
    }

    void PoseRightArm(RiggedModelRenderer toy, float progress)
    {
        foreach (var joint in rightArm) RotateTowards(toy[joint], GetRotation(toy, joint), progress);
    }

    // Poses the left arm with the mirrored pose of the right arm, because the eating clip only moves the right hand.
    void PoseLeftArm(RiggedModelRenderer toy, float progress)
    {
        foreach (var joint in rightArm)
            RotateTowards(toy[joint.Mirrored()], MirrorRotation(GetRotation(toy, joint)), progress);
    }

    static void RestRightArm(RiggedModelRenderer toy, float progress)
    {
        foreach (var joint in rightArm) RotateTowards(toy[joint], toy.RiggedModel.FindBone(joint).RestRotation, progress);
    }

    Quaternion GetRotation(RiggedModelRenderer toy, Joint joint) =>
        toy.RiggedModel.GetLocalTransform(toy.RiggedModel.FindBone(joint), pose).Rotation;

    static Quaternion MirrorRotation(Quaternion rotation) => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

    static void RotateTowards(Transform? joint, Quaternion rotation, float progress) =>
        joint?.LocalRotation = Blend.Lerp(joint.LocalRotation, rotation, progress);

    // Lowers the arm that holds a tall object, which would otherwise reach above the mouth.
    static void LowerArm(Transform shoulder, Bounds meal, Vector3 mouth, float contactHeight, float progress)
    {
        const float MaxSine = .9f;
        float excessHeight = float.Lerp(meal.Min.Y, meal.Max.Y, contactHeight) - mouth.Y;
        if (excessHeight <= 0) return;
        float armLength = Vector3.Distance(shoulder.Position, meal.Centre);
        float angle = float.RadiansToDegrees(MathF.Asin(MathF.Min(excessHeight / armLength, MaxSine)));
        shoulder.LocalRotation = Quaternion.Concatenate(shoulder.LocalRotation, Angle.Euler(angle * progress, 0, 0));
    }

    static Transform? FindMeal(Transform? hand, bool isDrink)
    {
        if (hand is null) return null;
        foreach (var child in hand.Children)
        {
            Component? meal = isDrink ? child.Get<Drink>() : child.Get<Mobbi.Props.Food>();
            if (meal is not null) return child;
        }
        return null;
    }
}
