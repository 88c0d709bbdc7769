namespace Mobbi.RescueAdventure;

/// <summary>Jump animations of the cat in the cat rescue.</summary>
sealed class CatJumps(CatRescueCat cat)
{
    /// <summary>Duration of a normal jump, in seconds.</summary>
    public const float Duration = .4f;

    const float Height = .75f;

    /// <summary>Length of a hop along the ground, in units.</summary>
    public const float HopLength = 1.5f * Grid.PegSpacing;

    /// <summary>Makes the cat jump to a position, turning in the direction of the jump.</summary>
    public Coroutine JumpTo(Vector3 target, float durationFactor = 1, float heightFactor = 1) =>
        JumpTo(target, facing: (target - cat.Transform.Position).With(y: 0), durationFactor, heightFactor);

    /// <summary>Makes the cat jump to a position, turning in a given direction.</summary>
    /// <param name="facing">Direction that the cat faces when it lands.</param>
    public Coroutine JumpTo(Vector3 target, Vector3 facing, float durationFactor = 1, float heightFactor = 1)
    {
        var startPosition = cat.Transform.Position;
        var startRotation = cat.Transform.Rotation;
        var targetRotation = Angle.LookRotation(facing);
        cat.animator.SetTrigger("Jump");
        return cat.Over(Duration * durationFactor, progress =>
        {
            cat.Transform.Position = Curves.GetThrowPosition(startPosition, target, Height * heightFactor, progress);
            cat.Transform.Rotation = Quaternion.Slerp(startRotation, targetRotation, progress);
        });
    }
}
