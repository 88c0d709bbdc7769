using Mobbi.Props;
using Toybox.Toys.Faces;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Brings a meal to the mouth with the hand that holds it, also when that arm was lifted for it before.</summary>
sealed class HandToMouth
{
    // Seconds on the way up, and down again.
    const float ReachSeconds = .3f;

    // Which part of it is at the mouth, counted from below: one bites into the middle, and drinks from the rim.
    const float Middle = .5f;
    const float RimHeight = .75f;

    static readonly Joint[] arm = [ArmRight, ElbowRight, HandRight];

    readonly Pose pose = new();
    Vector3? mouth;

    public void Apply(RiggedModelRenderer toy, Animator animator, Transform? rightHand, Transform? leftHand)
    {
        if (animator.State()?.Clip is not { } clip) return;
        if (clip != FigureClips.Eating && clip != FigureClips.SittingEating && clip != FigureClips.Drinking) return;
        bool isDrink = clip == FigureClips.Drinking;
        bool isRight = FindMeal(rightHand, isDrink) is not null;
        if ((isRight ? FindMeal(rightHand, isDrink) : FindMeal(leftHand, isDrink)) is not { } meal) return;
        float time = MathF.Min(animator.Progress(), 1) * clip.Length;
        float progress = Math.Clamp(MathF.Min(time, clip.Length - time) / ReachSeconds, 0, 1);
        pose.Clear();
        clip.Apply(pose, time);
        foreach (var joint in arm)
        {
            var rotation = toy.RiggedModel.Local(toy.RiggedModel.Find(joint), pose).Turn;
            if (isRight) Turn(toy[joint], rotation);
            else
            {
                // Clips eat with the right hand, which has nothing to do here.
                Turn(toy[joint.Mirrored()], new(rotation.X, -rotation.Y, -rotation.Z, rotation.W));
                if (rightHand is { Children.Count: 0 }) Turn(toy[joint], toy.RiggedModel.Find(joint).Rest);
            }
        }
        if (toy[isRight ? ArmRight : ArmLeft] is { } shoulder && toy[Head] is { } head && meal.Object.GetBelow<Renderer>() is { } renderer)
            LowerArm(shoulder, renderer.Bounds, head.PointToWorld(mouth ??= HeadSetup.MouthPosition(toy.RiggedModel)), isDrink
                ? RimHeight : Middle, progress);

        void Turn(Transform? part, Quaternion to) => part?.LocalRotation = Blend.Lerp(part.LocalRotation, to, progress);
    }

    // Small things and large ones stand on the palm, so the hand has to stay lower for the large ones.
    static void LowerArm(Transform shoulder, Bounds meal, Vector3 mouth, float part, float progress)
    {
        float tooHigh = float.Lerp(meal.Min.Y, meal.Max.Y, part) - mouth.Y;
        float length = Vector3.Distance(shoulder.Position, meal.Centre);
        if (tooHigh <= 0) return;
        float angle = float.RadiansToDegrees(MathF.Asin(MathF.Min(tooHigh / length, .9f)));
        shoulder.LocalRotation = Quaternion.Concatenate(shoulder.LocalRotation, Angle.Euler(angle * progress, 0, 0));
    }

    static Transform? FindMeal(Transform? hand, bool isDrink)
    {
        if (hand is null) return null;
        foreach (var target in hand.Children)
            if (isDrink ? target.Get<Drink>() is not null : target.Get<Mobbi.Props.Food>() is not null) return target;
        return null;
    }
}
