namespace Mobbi.UnderTheSea;

/// <summary>Direction in which the eye of a brick looks.</summary>
sealed class EyeGaze(Transform brick)
{
    const float SweepDegreesPerFrame = 1.5f;

    /// <summary>Probability that the eye follows a dragged object after a pause.</summary>
    const float FollowChance = .7f;

    /// <summary>Probability that the eye sweeps to the other side after a pause, if it does not follow an object.</summary>
    const float SweepChance = .9f;

    float newDirectionTimer = 4;
    float newDirecctionTrigger = 3.6f;

    /// <summary>Direction of the current sweep: 1 or -1.</summary>
    float lookDirection = 1;

    float sweepTimeLeft = 1;
    bool isFollowingObject;

    /// <summary>Rotation of the pupil around the centre of the eye, in degrees. At 0, the pupil is at the top.</summary>
    public float PupilAngle { get; private set; }

    static BuildSeaCreatureController Game => BuildSeaCreatureController.Instance;

    /// <summary>Object that the player drags, or null if there is none or it is the brick of the eye.</summary>
    Transform? LookTarget => Game.ActiveObject is { } target && target != brick ? target : null;

    /// <summary>Follows the object that the player drags, or sweeps from side to side with pauses. Called once per frame.</summary>
    public void LookAround()
    {
        if (isFollowingObject) LookAtDraggedObject();
        else if (sweepTimeLeft > 0) Sweep();
        else Pause();
    }

    /// <summary>Turns the pupil towards a direction by the given fraction of the angle between them.</summary>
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
