namespace Mobbi.UnderTheSea;

/// <summary>Gaze of a brick's eye, which follows dragged objects or sweeps around.</summary>
sealed class EyeGaze(Transform brick)
{
    const float SweepDegreesPerFrame = 1.5f;

    /// <summary>Probability that the eye starts to follow a dragged object after a pause, from 0 to 1.</summary>
    const float FollowChance = .7f;

    /// <summary>Probability that the eye sweeps back after a pause if it does not follow an object, from 0 to 1.</summary>
    const float SweepChance = .9f;

    float newDirectionTimer = 4;
    float newDirecctionTrigger = 3.6f;

    /// <summary>Direction of the current sweep: 1 or -1.</summary>
    float lookDirection = 1;

    float sweepTimeLeft = 1;
    bool isFollowingObject;

    /// <summary>Angle of the pupil around the centre of the eye, in degrees. At 0, the pupil is at the top.</summary>
    public float PupilAngle { get; private set; }

    static BuildSeaCreatureController Game => BuildSeaCreatureController.Instance;

    /// <summary>Object that the player is dragging, or null if there is none or it is the eye's own brick.</summary>
    Transform? LookTarget => Game.ActiveObject is { } target && target != brick ? target : null;

    /// <summary>
    /// Updates the gaze for this frame. The eye follows the object that the player is dragging, or sweeps from side to side with pauses.
    /// </summary>
    public void LookAround()
    {
        if (isFollowingObject) LookAtDraggedObject();
        else if (sweepTimeLeft > 0) Sweep();
        else Pause();
    }

    /// <summary>Turns the pupil part of the way towards a direction.</summary>
    /// <param name="progress">Fraction of the angle to turn, from 0 to 1.</param>
    public void TurnTowards(Vector3 direction, float progress)
    {
        var up = Blend.Lerp(Angle.Direction(PupilAngle + 90), direction.AsVector2(), progress);
        PupilAngle = float.RadiansToDegrees(MathF.Atan2(up.Y, up.X)) - 90;
    }

    public void Rotate(float degrees) => PupilAngle += degrees;

    void LookAtDraggedObject()
    {
        if (LookTarget is { } target) TurnTowards(target.Position - brick.Position, Time.Delta);
        else isFollowingObject = Game.ActiveObject is not null;
    }

    void Sweep()
    {
        PupilAngle += lookDirection * SweepDegreesPerFrame;
        sweepTimeLeft -= Time.Delta;
    }

    void Pause()
    {
        newDirectionTimer += Time.Delta;
        if (newDirectionTimer < newDirecctionTrigger) return;
        isFollowingObject = LookTarget is not null && GameRandom.Happens(FollowChance);
        if (!isFollowingObject && GameRandom.Happens(SweepChance)) StartSweepBack();
        newDirectionTimer = 0;
        newDirecctionTrigger = GameRandom.Range(1.5f, 4);
    }

    void StartSweepBack()
    {
        sweepTimeLeft = GameRandom.Range(.8f, 1.25f);
        lookDirection = -lookDirection;
    }
}
