namespace Mobbi.UnderTheSea;

/// <summary>Steers the submarine to a point or after a pointer. A new course ends the previous one.</summary>
sealed class SubmarineSteering(SubmarineController submarine)
{
    readonly GenerationCounter navigations = new();
    readonly List<RayHit> hits = [];

    /// <summary>Time for which the submarine does not follow the pointer, in seconds. Negative when the time is over.</summary>
    float navDisableTimer;

    /// <summary>Whether the submarine follows a pointer that is held down.</summary>
    public bool IsFollowingPointer { get; private set; }

    Transform Transform => submarine.Transform;

    public void Interrupt()
    {
        navigations.Cancel();
        IsFollowingPointer = false;
        submarine.rgdbody2D.Force = default;
        submarine.TargetRotation = Swimming.GetSideViewRotation(submarine.pivotTransform.GetFacingSide());
        submarine.Propeller.TargetSpeed = SubmarinePropeller.IdleSpeed;
    }

    /// <summary>Stops the submarine from following the pointer for a time, in seconds. Called when it bumps into a wall.</summary>
    public void BlockFor(float seconds) => navDisableTimer = seconds;

    /// <summary>
    /// Returns the position to which a touch steers the submarine. A touch on the submarine itself steers it straight ahead.
    /// </summary>
    public Vector3 GetTarget(PointerEvent pointer)
    {
        Toybox.Physics.RayCastAll(Camera.GetCameraOf(submarine).RayThrough(pointer.Position), hits, maxDistance: 100);
        foreach (var hit in hits)
        {
            if (hit.Collider == submarine.bodyTapCheckCollider) return Transform.Position + submarine.pivotTransform.Forward * 3;
        }
        return pointer.GetPointOnPlane(DragPlane.CreateThrough(Transform.Position));
    }

    /// <summary>Makes the submarine follow a pointer until the navigation is interrupted.</summary>
    public IEnumerator<Wait> SteerByDrag(PointerEvent pointer)
    {
        var navigation = navigations.StartNew();
        IsFollowingPointer = true;
        navDisableTimer = -1;
        while (navigation.IsCurrent)
        {
            if (navDisableTimer < 0) SteerToward(GetTarget(pointer));
            else submarine.rgdbody2D.Force = default;
            yield return Wait.NextFrame;
            navDisableTimer -= Time.Delta;
        }
    }

    /// <summary>Makes the submarine move to a position. It stops early if something blocks its way.</summary>
    /// <param name="maxSeconds">Time after which the submarine stops even if it has not arrived, in seconds.</param>
    public IEnumerator<Wait> SteerTo(Vector3 target, float maxSeconds)
    {
        const float MaxBlockedSeconds = .1f;
        const float MinSpeed = .1f;
        var navigation = navigations.StartNew();
        float blockedTime = 0;
        for (float time = 0; time < maxSeconds && blockedTime < MaxBlockedSeconds; time += Time.Delta)
        {
            bool hasArrived = (target - Transform.Position).AsVector2().Length() <= submarine.stoppingDistance;
            if (hasArrived) break;
            SteerToward(target);
            yield return Wait.NextFrame;
            if (!navigation.IsCurrent) yield break;
            blockedTime = submarine.CurrentSpeed < MinSpeed ? blockedTime + Time.Delta : 0;
        }
        Interrupt();
    }

    void SteerToward(Vector3 target)
    {
        var direction = ((target - Transform.Position) with { Z = 0 }).Normalized();
        // The submarine does not turn around when it moves almost straight up or down.
        bool isMovingSideways = MathF.Abs(direction.X) > .15f;
        float side = isMovingSideways ? MathF.Sign(direction.X) : submarine.pivotTransform.GetFacingSide();
        submarine.TargetRotation = Swimming.GetSideViewRotation(side, Swimming.GetPitch(direction));
        submarine.rgdbody2D.Force = direction * submarine.acceleration;
        submarine.Propeller.TargetSpeed = 1;
    }
}
