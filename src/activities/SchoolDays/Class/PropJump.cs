namespace Mobbi.SchoolDays;

/// <summary>Jump of a counting game object from the cupboard to the plinth.</summary>
sealed class PropJump(CountingGame game, BaseProp prop)
{
    /// <summary>
    /// Coroutine that makes the object jump to a spot on the plinth. If a new round begins in the meantime, the object returns to the
    /// cupboard.
    /// </summary>
    public IEnumerator<Wait> Run(AttachPoint spot)
    {
        prop.Detach();
        prop.IsTouchable = false;
        spot.ReserveFor(prop);
        var startPosition = prop.Transform.Position;
        var startRotation = prop.Transform.Rotation;
        yield return game.Over(game.jumpDuration, progress =>
        {
            float height = game.propJumpCurve.Evaluate(progress) * game.jumpMultiplier;
            var position = Vector3.Lerp(startPosition, spot.Transform.Position, progress).Add(y: height);
            var rotation = Quaternion.Normalize(Quaternion.Lerp(startRotation, spot.Transform.Rotation, progress));
            prop.Transform.SetPose(position, rotation);
        });
        spot.CancelReservationFor(prop);
        prop.IsTouchable = true;
        bool isSpotStillInUse = game.Spots.Contains(spot);
        prop.AttachToPoint(isSpotStillInUse ? spot : game.templateOriginalPoint);
    }
}
