namespace Mobbi.SummerAdventure;

/// <summary>Jump of a conga dancer onto the vine, followed by the swing into its hanging pose.</summary>
sealed class VineJump(CongaAnimal dancer, PointReservations reservations)
{
    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>
    /// Makes the dancer jump onto the vine and hang there. It jumps off again if the pattern has been completed in the meantime.
    /// </summary>
    /// <param name="delay">Delay before the jump, in seconds.</param>
    /// <param name="duration">Duration of the jump, in seconds.</param>
    /// <param name="height">Height of the jump, in units.</param>
    public IEnumerator<Wait> JumpTo(VineAttachPoint point, float delay, float duration, float height)
    {
        reservations.Add(point);
        if (delay > 0) yield return Wait.Seconds(delay);
        dancer.IsTouchable = true;
        yield return Wait.For(dancer.Enter(new IdleState()));
        // Hanging animals land on top of the vine and then swing down. Other dancers jump directly to their final position.
        var target = dancer.IsHangingAnimal ? point.Transform : point.GetHangTransform(dancer.animalID);
        yield return Wait.For(JumpThroughAir(target, duration, height));
        // The player may have completed the pattern while the dancer was in the air.
        if (Game.IsCelebrating || !point.Attach(dancer))
        {
            dancer.JumpOffVine();
            yield break;
        }
        reservations.Cancel(point);
        dancer.StartWrongPointCheck();
        Game.CheckLevelComplete();
        yield return Wait.For(HangDown(point));
    }

    /// <summary>Moves a dancer that is attached to the vine into its hanging pose.</summary>
    public IEnumerator<Wait> HangDown(VineAttachPoint point)
    {
        var target = point.GetHangTransform(dancer.animalID);
        yield return Wait.For(dancer.Enter(new AttachedVineState()));
        if (dancer.IsHangingAnimal)
        {
            dancer.IsTouchable = false;
            try
            {
                dancer.SetTemporaryObjectOfInterest(Camera.GetCameraOf(dancer).Transform, timeOut: 1, overrideCurrent: true);
                yield return SwingDownTo(target);
            }
            finally { dancer.IsTouchable = Game.AliveOrNull() is not { IsCelebrating: true }; }
        }
        dancer.Transform.SetPose(target.Position, target.Rotation);
        Game.vineRenderer.InteractionPoint(point.Transform.Position);
    }

    IEnumerator<Wait> JumpThroughAir(Transform target, float duration, float height)
    {
        bool hasLanded = false;
        yield return Wait.For(dancer.Enter(new JumpingState(target, duration, dancer.jumpCurve, height, () => hasLanded = true)));
        while (!hasLanded) yield return Wait.NextFrame;
    }

    Coroutine SwingDownTo(Transform target)
    {
        const float SwingTime = .5f;
        const float SwingHeight = 2;
        var startPosition = dancer.Transform.Position;
        var startRotation = dancer.Transform.Rotation;
        return dancer.Over(SwingTime, progress =>
        {
            dancer.ResetNeck();
            float height = SwingHeight * MathF.Sin(MathF.PI * progress);
            var position = Vector3.Lerp(startPosition, target.Position, progress) + new Vector3(0, height, height);
            dancer.Transform.SetPose(position, Quaternion.Slerp(startRotation, target.Rotation, progress));
        });
    }
}
