using Mobbi.Props;

namespace Toybox.Toys.Motion;

using static Joint;

/// <summary>Brings a meal to the mouth with the hand that holds it, also when that arm was lifted for it before.</summary>
sealed class Mouthful
{
    // Seconds on the way up, and down again.
    const float Reach = .3f;

    static readonly Joint[] arm = [ArmRight, ElbowRight, HandRight];

    readonly Pose pose = new();

    public void Apply(PuppetRenderer toy, Animator animator, Transform? rightHand, Transform? leftHand)
    {
        if (animator.State()?.Clip is not { } meal || meal != FigureClips.Eating && meal != FigureClips.SittingEating && meal != FigureClips.Drinking) return;
        bool isDrink = meal == FigureClips.Drinking, isRight = Holds(rightHand, isDrink);
        if (!isRight && !Holds(leftHand, isDrink)) return;
        float time = MathF.Min(animator.Progress(), 1) * meal.Length, share = Math.Clamp(MathF.Min(time, meal.Length - time) / Reach, 0, 1);
        pose.Clear();
        meal.Apply(pose, time);
        foreach (var joint in arm)
        {
            var turn = toy.Puppet.Local(toy.Puppet.Find(joint), pose).Turn;
            if (isRight) Turn(toy[joint], turn);
            else
            {
                // Clips eat with the right hand, which has nothing to do here.
                Turn(toy[joint.Twin()], new(turn.X, -turn.Y, -turn.Z, turn.W));
                if (rightHand is { Children.Count: 0 }) Turn(toy[joint], toy.Puppet.Find(joint).Rest);
            }
        }

        void Turn(Transform? part, Quaternion to) => part?.LocalRotation = Blend.Between(part.LocalRotation, to, share);
    }

    static bool Holds(Transform? hand, bool isDrink)
    {
        if (hand is null) return false;
        foreach (var thing in hand.Children)
            if (isDrink ? thing.Get<Drink>() is not null : thing.Get<Food>() is not null) return true;
        return false;
    }
}
