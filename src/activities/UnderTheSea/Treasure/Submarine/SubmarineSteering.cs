namespace Mobbi.UnderTheSea;

/// <summary>Steers the submarine to a point, or after a pointer. Each new course replaces the previous one.</summary>
sealed class SubmarineSteering(SubmarineController submarine)
{
    readonly GenerationCounter navigations = new();
    readonly List<RayHit> hits = [];

    /// <summary>Remaining time during which the submarine does not follow the pointer, in seconds. Negative once the time is up.</summary>
    float navDisableTimer;

    /// <summary>Whether the submarine is following a held pointer.</summary>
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

    /// <summary>Stops the submarine from following the pointer for a while. Called when it bumps into a wall.</summary>
    /// <param name="seconds">Duration in seconds.</param>
    public void BlockFor(float seconds) => navDisableTimer = seconds;

    /// <summary>Returns the point that a touch steers the submarine to. Touching the submarine itself steers it straight ahead.</summary>
    public Vector3 GetTarget(PointerEvent pointer)
    {
        Toybox.Physics.RayCastAll(Camera.GetCameraOf(submarine).RayThrough(pointer.Position), hits, maxDistance: 100);
        foreach (var hit in hits)
        {
            if (hit.Collider == submarine.bodyTapCheckCollider) return Transform.Position + submarine.pivotTransform.Forward * 3;
        }
        return pointer.GetPointOnPlane(DragPlane.CreateThrough(Transform.Position));
    }

    /// <summary>Coroutine that makes the submarine follow a pointer until it is interrupted.</summary>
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

    /// <summary>Coroutine that moves the submarine to a point. Stops early if something is in the way.</summary>
    /// <param name="maxSeconds">Timeout in seconds, after which the submarine stops wherever it is.</param>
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
