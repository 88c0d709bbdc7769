namespace Mobbi.AmusementPark;

/// <summary>Flight animation of a balloon from its stand to a rider's hand.</summary>
/// <param name="heightCurve">Height above the straight line to the hand, in units, over normalised time (0 to 1).</param>
sealed class BalloonFlight(BaseProp balloon, PropHoldPoint hand, KeyframeCurve heightCurve)
{
    const float FlightTime = .4f;

    bool HasArrived => balloon.IsAlive() && balloon.AttachPoint == hand;

    /// <summary>Coroutine that reserves the hand and makes the balloon fly to it. An interruption cancels the reservation.</summary>
    public IEnumerator<Wait> Fly()
    {
        SpinningTeacupsSceneController.Instance.PlayAudio(SpinningTeacupsSceneController.AudioId.Jump);
        hand.ReserveFor(balloon);
        try
        {
            balloon.Detach();
            balloon.IsTouchable = false;
            var start = balloon.Transform.Position;
            yield return Wait.Over(FlightTime, progress => MoveFrom(start, progress), asLongAs: () => balloon.IsAlive());
            if (balloon.IsAlive()) balloon.AttachToPoint(hand);
        }
        finally
        {
            if (!HasArrived) hand.CancelReservationFor(balloon);
        }
    }

    void MoveFrom(Vector3 start, float progress)
    {
        float height = heightCurve.Evaluate(progress);
        balloon.Transform.Position = Vector3.Lerp(start, hand.Transform.Position, progress) + new Vector3(0, height, 0);
    }
}
