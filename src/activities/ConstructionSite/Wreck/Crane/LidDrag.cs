namespace Mobbi.ConstructionSite;

/// <summary>Drag that raises or lowers the lid of the crane's cabin.</summary>
sealed class LidDrag(WreckingCraneCabin lid)
{
    /// <summary>Maximum vertical distance from the start of a drag at which the lid still follows the pointer, in units.</summary>
    const float MaxDistance = 2.5457144f;

    readonly float startAngle = lid.LidAngle;

    /// <summary>Smoothed rotation speed of the lid, in degrees per second.</summary>
    public float Velocity { get; private set; }

    /// <summary>Moves the lid with the pointer. Called in each frame.</summary>
    /// <param name="height">Vertical distance of the pointer from the start of the drag, in units.</param>
    public void Follow(float height)
    {
        const float SmoothTime = .05f;
        float previousAngle = lid.LidAngle;
        lid.HoldLidAt(startAngle + Math.Clamp(height, -MaxDistance, MaxDistance) * WreckingCrane.TurnPerUnit);
        float currentVelocity = (lid.LidAngle - previousAngle) / Time.FrameSeconds;
        Velocity = Blend.Lerp(Velocity, currentVelocity, Time.FrameSeconds / SmoothTime);
    }
}
