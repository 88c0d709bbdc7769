namespace Mobbi.WinterHoliday;

/// <summary>Snowball throw, in which a kid turns to the other kid, throws, and laughs after a hit.</summary>
sealed class SnowballThrow(SnowbuildingKid thrower)
{
    /// <summary>Distance to the target beyond which a snowball falls short, in units.</summary>
    const float LongThrowDistance = 6.6f;

    /// <summary>Horizontal distance by which a snowball falls short of a distant target, in units.</summary>
    const float LongThrowShortfall = 2.75f;

    /// <summary>Maximum random horizontal deviation of a snowball from its target, in units.</summary>
    const float ThrowDeviation = 2;

    // Release times of the snowball for each hand, in seconds after the start of the throw.
    const float RightReleaseTime = .55f;
    const float LeftReleaseTime = .5f;

    Coroutine? turn;
    Coroutine? turnBack;

    bool IsOnGround => !thrower.IsDragged && !thrower.IsInAir;

    /// <summary>Makes the kid throw a snowball at the other kid.</summary>
    public void ThrowAt(SnowbuildingKid target)
    {
        bool throwsWithRightHand = thrower.Transform.Position.X > target.Transform.Position.X;
        thrower.SetTriggerBriefly(throwsWithRightHand ? "ThrowR" : "ThrowL", resetAfter: .3f);
        thrower.SetTemporaryObjectOfInterest(target.HeadTransform, timeOut: 2, overrideCurrent: true);
        thrower.Restart(ref turn, thrower.TurnToObject(target.Transform, seconds: .4f));
        thrower.After(throwsWithRightHand ? RightReleaseTime : LeftReleaseTime, () =>
        {
            if (IsOnGround) ReleaseSnowball(throwsWithRightHand ? thrower.snowballHandRight : thrower.snowballHandLeft, target);
        });
        thrower.After(ref turnBack, seconds: 1.5f, () =>
        {
            if (IsOnGround && !thrower.IsBusy) thrower.TurnToCamera();
        });
    }

    void ReleaseSnowball(Transform hand, SnowbuildingKid target)
    {
        Vector3 from = hand.Position;
        Vector3 to = ChooseLandingPoint(from, target.Transform.Position);
        thrower.snowballObject.Copy(position: from, isActive: true).Require<ThrownSnowball>().Fly(from, to, target, () =>
        {
            target.HandleHit(thrower);
            thrower.LaughAtHit();
        });
    }

    // Returns a random landing point near the target, or short of a distant target.
    static Vector3 ChooseLandingPoint(Vector3 from, Vector3 target)
    {
        bool isFar = Vector3.Distance(from, target) > LongThrowDistance;
        if (isFar) target.X -= LongThrowShortfall * MathF.Sign(target.X - from.X);
        target.X += GameRandom.Range(-ThrowDeviation, ThrowDeviation);
        return target;
    }
}
