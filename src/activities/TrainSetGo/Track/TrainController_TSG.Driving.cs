namespace Mobbi.TrainSetGo;

// How it rolls, and how the child makes it roll.
public partial class TrainController_TSG
{
    const float WipeSeconds = 3;

    bool sIsDragging;
    Vector3 slastTouchPosition;
    float sDragSpeed;

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>Speeds up bit by bit, by that much in the end.</summary>
    public void Accelerate(float amount)
    {
        if (isStopping) return;
        var push = Glides.Value(this, sSpeed, Limited(sSpeed + amount), accelerationDurationInSeconds, speed => sSpeed = speed).Eased(Ease.OutQuad);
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
        StopAccelerating();
        Glides.Value(this, sSpeed, 0, brakingDurationInSeconds, speed => sSpeed = speed).Eased(Ease.OutQuad).WhenDone(() =>
        {
            sSpeed = 0;
            Play?.SetStopButtonActive(false);
        });
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        sIsDragging = true;
        OnTrainDragged?.Invoke();
        (slastTouchPosition, sDragSpeed) = (new(eventData.Position, 0), 0);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        sDragSpeed = (eventData.Position.X - slastTouchPosition.X) * sDragSpeedMultiplier;
        slastTouchPosition = new(eventData.Position, 0);
        // Whoever leads it to a parking place does not share it with a finger.
        if (!isStopping) MoveBy(sDragSpeed * Time.Delta);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        sIsDragging = false;
        if (!isStopping) sSpeed = Limited(sDragSpeed);
    }

    void StopAccelerating()
    {
        while (accelerationSequences.Count > 0) accelerationSequences[^1].Kill();
    }

    float Limited(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    // At each end of the line clouds pass by, and behind them the train comes in at the other end.
    void ComeRound()
    {
        if (sSpeed < -sMinSpeed && sSplinePosition < sMinSplinePosition)
        {
            Play?.CloudTransitionLeftToRight(WipeSeconds, null);
            JumpTo(1);
        }
        else if (sSpeed > sMinSpeed && sSplinePosition > 1 - sMinSplinePosition)
        {
            Play?.CloudTransitionRightToLeft(WipeSeconds, null);
            JumpTo(0);
        }
    }

    /// <summary>Takes along whoever follows it softly.</summary>
    void JumpTo(float position)
    {
        var from = splineContainer!.EvaluatePosition(sSplinePosition);
        sSplinePosition = position;
        WarpingLoopController.Instance.OrNone()?.WarpAll(splineContainer.EvaluatePosition(position) - from);
    }

    void Roll()
    {
        float friction = sFriction * Time.Delta;
        sSpeed = MathF.Abs(sSpeed) <= friction ? 0 : Limited(sSpeed - MathF.Sign(sSpeed) * friction);
        MoveBy(sSpeed * Time.Delta);
    }

    void MoveBy(float way)
    {
        sSplinePosition += way;
        if (leftLimit is { } left) sSplinePosition = MathF.Max(sSplinePosition, left);
        if (rightLimit is { } right) sSplinePosition = MathF.Min(sSplinePosition, right);
        PlaceTrain();
    }

    void PlaceTrain()
    {
        sSplinePosition %= 1;
        Place(Transform, sSplinePosition);
        for (int i = 0; i < carriages.Length; i++) Place(carriages[i].Transform, sSplinePosition - (i + 1) * CarriageLength);
    }

    void Place(Transform vehicle, float position) =>
        vehicle.SetPose(splineContainer!.EvaluatePosition(position), Angle.LookAlong(splineContainer.EvaluateTangent(position)));
}
