namespace Mobbi.ConstructionSite;

/// <summary>Hook of the building crane, hanging from the tip of the boom at a variable height.</summary>
sealed class CraneHook(BuildItCrane crane)
{
    /// <summary>Minimum height of the hook's base above the ground and above placed bricks, in units.</summary>
    const float MinHeight = .55f;

    const float MaxHeight = 6.85f;

    /// <summary>Distance from the tip of the boom down to the hook at rest, in units.</summary>
    const float HangDistance = 2.5f;

    Vector3 hookVelocity;

    Transform Hook => crane.hook;

    Vector3 ArmTip => crane.stringEnd.Position;

    Vector3 RestPosition => ArmTip.Add(y: -HangDistance);

    /// <summary>Snaps the hook to its rest position.</summary>
    public void Reset() => Hook.Position = RestPosition;

    /// <summary>Smoothly moves the hook towards its rest position. Called once per frame.</summary>
    public void MoveToRest() => Hook.Position = Smooth.Damp(Hook.Position, RestPosition, ref hookVelocity, smoothTime: .1f);

    /// <summary>
    /// Smoothly moves the base of the hook towards a height, but keeps it above the placed bricks. Called once per frame during a drag.
    /// </summary>
    /// <param name="brick">Brick hanging from the hook, or null.</param>
    public void MoveBaseTo(float height, BuildItKiroBrick? brick)
    {
        float baseHeight = Math.Max(height, GetMinBaseHeight(brick));
        float maxHookHeight = Math.Min(MaxHeight, ArmTip.Y);
        float hookHeight = Math.Min(baseHeight + BuildItCrane.HookOffset, maxHookHeight);
        Hook.Position = Smooth.Damp(Hook.Position, ArmTip with { Y = hookHeight }, ref hookVelocity, smoothTime: .05f);
    }

    /// <summary>Returns the minimum height of the hook's base at which the brick hanging from it clears the placed bricks.</summary>
    static float GetMinBaseHeight(BuildItKiroBrick? heldBrick)
    {
        if (heldBrick is null) return MinHeight;
        float clearHeight = MinHeight;
        foreach (var anchored in BrickBuilding.Instance.AnchoredKiroBricks)
        {
            if (anchored is not BuildItKiroBrick placedBrick || !placedBrick.OverlapsHorizontally(heldBrick)) continue;
            clearHeight = MathF.Max(clearHeight, placedBrick.hookPoint.Position.Y + MinHeight);
        }
        return clearHeight + heldBrick.HookOffset;
    }
}
