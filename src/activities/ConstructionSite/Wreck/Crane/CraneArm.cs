namespace Mobbi.ConstructionSite;

/// <summary>Arm of the wrecking crane, which the player raises and lowers in clicking steps.</summary>
sealed class CraneArm(WreckingCrane crane)
{
    /// <summary>Maximum elevation of the arm above the horizontal, in degrees.</summary>
    const float MaxElevation = 30;

    /// <summary>Minimum elevation of the arm, in degrees. Negative values are below the horizontal.</summary>
    const float MinElevation = -20;

    const double MinClickInterval = .05;

    /// <summary>Current elevation of the arm, in degrees.</summary>
    float elevation;

    float lastClickElevation;
    double lastClickTime;

    /// <summary>Resets the arm's clicking sound at the start of a drag.</summary>
    public void BeginDrag()
    {
        lastClickElevation = elevation;
        lastClickTime = 0;
    }

    /// <summary>Points the crane's arm at the pointer, snapped to the nearest step. Plays a click when the step changes.</summary>
    public void Follow(Vector3 point)
    {
        float step = crane.armMovementStepInAngles;
        float pointerElevation = -GeometryClasses.SignedAngle(Angle.LookRotation(point - crane.armTransform.Position).ToEuler().X);
        SetElevation((pointerElevation / step).Rounded() * step);

        if (elevation == lastClickElevation || Time.Now - lastClickTime <= MinClickInterval) return;
        Click();
        lastClickElevation = elevation;
        lastClickTime = Time.Now;
    }

    void SetElevation(float degrees)
    {
        elevation = Math.Clamp(degrees, MinElevation, MaxElevation);
        crane.armTransform.LocalEulerAngles = new(-elevation, 0, 0);
        crane.wreckingBall.WindRope();
    }

    /// <summary>Raises the arm by an angle in degrees, or lowers it if the angle is negative.</summary>
    public void Raise(float angle) => SetElevation(elevation + angle);

    /// <summary>Plays the clicking sound of the crane's arm.</summary>
    public void Click() => Sound.Play(crane.armClickClip, crane.armTransform);
}
