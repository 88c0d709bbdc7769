namespace Mobbi.TrainSetGo;

// How it rolls, and how the buttons make it roll.
public partial class TrainController_TSG
{
    const float WipeSeconds = 3;

    readonly List<Glide> accelerationSequences = [];
    Glide? braking;

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>Speeds up bit by bit, by that much in the end.</summary>
    public void Accelerate(float amount)
    {
        if (isStopping) return;
        braking?.Kill();
        var push = ChangeSpeed(Limited(sSpeed + amount), accelerationDurationInSeconds);
        accelerationSequences.Add(push);
        push.WhenKilled(() => accelerationSequences.Remove(push));
        Play?.SetStopButtonActive(true);
    }

    /// <summary>To be called in each frame in which Go is held.</summary>
    public void ContinuousAcceleration()
    {
        if (accelerationSequences.Count == 0) sSpeed = Limited(sSpeed + sContinuousAcceleration * 10 * Time.Delta);
    }

    public void Brake()
    {
        // It is coming to rest anyway, and must not creep on afterwards.
        if (isStopping) return;
        KeepSpeed();
        braking = ChangeSpeed(0, brakingDurationInSeconds).WhenDone(() => Play?.SetStopButtonActive(false));
    }

    Glide ChangeSpeed(float to, float seconds) => Glides.Value(this, sSpeed, to, seconds, speed => sSpeed = speed).Eased(Ease.OutQuad);

    /// <summary>Ends all speeding up and braking: somebody else takes over.</summary>
    void KeepSpeed()
    {
        braking?.Kill();
        while (accelerationSequences.Count > 0) accelerationSequences[^1].Kill();
    }

    float Limited(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    void Roll()
    {
        float friction = sFriction * Time.Delta;
        sSpeed = MathF.Abs(sSpeed) <= friction + sMinSpeed ? 0 : Limited(sSpeed - MathF.Sign(sSpeed) * friction);
        MoveBy(sSpeed * Time.Delta);
    }

    void MoveBy(float way)
    {
        float from = sSplinePosition;
        sSplinePosition += way;
        if (leftLimit is { } left) sSplinePosition = MathF.Max(sSplinePosition, left);
        if (rightLimit is { } right) sSplinePosition = MathF.Min(sSplinePosition, right);
        travelled += sSplinePosition - from;
        if (way > 0 && sSplinePosition > 1 - sMinSplinePosition) ComeRound(1);
        else if (way < 0 && sSplinePosition < sMinSplinePosition) ComeRound(-1);
        PlaceTrain();
    }

    // It comes in at the other end by as much as it has gone too far: the land is the same there, so that nothing is seen to jump.
    void ComeRound(int way)
    {
        if (Play is { AreCloudsPassing: false }) BringClouds(way);
        JumpTo(sSplinePosition - way * (1 - sMinSplinePosition));
    }

    static void BringClouds(int way)
    {
        if (way > 0) Play?.CloudTransitionRightToLeft(WipeSeconds);
        else Play?.CloudTransitionLeftToRight(WipeSeconds);
    }

    /// <summary>Takes along the camera's aim, and whoever follows softly.</summary>
    void JumpTo(float position)
    {
        var way = splineContainer.EvaluatePosition(position) - splineContainer.EvaluatePosition(sSplinePosition);
        sSplinePosition = position;
        Play?.cameraFocusPoint.Transform.Position += way;
        WarpingLoopController.Instance.OrNone()?.WarpAll(way);
    }

    void PlaceTrain()
    {
        Place(Transform, sSplinePosition);
        for (int i = 0; i < carriages.Length; i++) Place(carriages[i].Transform, sSplinePosition - (i + 1) * CarriageLength);
    }

    void Place(Transform vehicle, float position) =>
        vehicle.SetPose(splineContainer.EvaluatePosition(position), Angle.LookAlong(splineContainer.EvaluateTangent(position)));
}
