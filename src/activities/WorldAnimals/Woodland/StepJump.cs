namespace Mobbi.WorldAnimals;

/// <summary>Jump of the climber to a step of the hill, or on the spot to turn around.</summary>
sealed class StepJump(Climber climber)
{
    /// <summary>Crouch time before the girl's jump, in seconds.</summary>
    const float CrouchTime = .4f;

    const float FlightTime = .5f;

    /// <summary>Maximum height of the girl above the straight line between the steps, in units.</summary>
    const float Height = 1;

    public bool IsJumping { get; private set; }

    /// <summary>Coroutine in which the girl jumps to a position and occupies the peg there.</summary>
    public IEnumerator<Wait> JumpTo(Vector3 end, Quaternion endRotation)
    {
        var start = climber.Transform.Position;
        var startRotation = climber.Transform.Rotation;
        IsJumping = true;
        try
        {
            climber.SetTriggerBriefly("Jump", resetAfter: .2f);
            climber.IsInAir = true;
            climber.AttachToPegAt(end);
            yield return Wait.Seconds(CrouchTime);
            climber.Say(climber.jumpClip);
            yield return climber.Over(FlightTime, progress =>
            {
                var rotation = Blend.Lerp(startRotation, endRotation, Tween.QuadOut(progress, 0, 1, 1));
                climber.Transform.SetPose(Curves.GetThrowPosition(start, end, Height, progress), rotation);
            });
        }
        finally
        {
            IsJumping = false;
            climber.IsInAir = false;
        }
    }
}
