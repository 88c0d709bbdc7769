namespace Mobbi.ConstructionSite;

/// <summary>
/// Controls the tilt of the building crane's boom. The boom points towards the camera, so lowering it moves the hook closer to the camera.
/// </summary>
sealed class BoomTilt
{
    /// <summary>Tilt speed of the boom, in degrees per second.</summary>
    const float Speed = 65;

    /// <summary>Maximum z distance between the hook and its target at which the boom stops tilting, in units.</summary>
    const float DepthTolerance = .15f;

    /// <summary>Tilt of the boom at rest, in degrees. Negative values raise the boom.</summary>
    const float RestTilt = -39;

    const float LevelTilt = 0;
    const float RaisedTilt = -70;

    readonly Transform pivot;
    readonly Transform tip;
    float tilt;

    /// <summary>Moves the boom to its rest position.</summary>
    /// <param name="tip">Tip of the boom, from which the hook hangs.</param>
    public BoomTilt(Transform pivot, Transform tip)
    {
        this.pivot = pivot;
        this.tip = tip;
        Set(RestTilt);
    }

    /// <summary>Moves the boom towards its rest position. Called once per frame.</summary>
    public void MoveToRest() => Set(tilt.MoveToward(RestTilt, Speed * Time.Delta));

    void Set(float degrees)
    {
        tilt = Math.Clamp(degrees, RaisedTilt, LevelTilt);
        pivot.LocalEulerAngles = new(tilt, 0, 0);
    }

    /// <summary>Tilts the boom with the vertical movement of the pointer.</summary>
    public void FollowPointer(PointerEvent pointer) => Set(tilt - Math.Clamp(pointer.Delta.Y, -1, 1) * Speed * Time.Delta);

    /// <summary>Tilts the boom to bring the hook closer to a z coordinate. Called once per frame.</summary>
    public void MoveHookToDepth(float z)
    {
        float distance = tip.Position.Z - z;
        if (MathF.Abs(distance) > DepthTolerance) Set(tilt + MathF.Sign(distance) * Speed * Time.Delta);
    }
}
