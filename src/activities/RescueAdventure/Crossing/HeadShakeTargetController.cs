namespace Mobbi.RescueAdventure;

/// <summary>Invisible look target that swings from side to side, so that a character looking at it shakes their head.</summary>
public sealed class HeadShakeTargetController : Component
{
    /// <summary>Amplitude of the look target's swing, in units.</summary>
    const float Amplitude = .5f;

    /// <summary>Angular frequency of the look target's swing, in radians per second.</summary>
    const float Speed = 8;

    /// <summary>X coordinate of the centre of the look target's swing.</summary>
    float orgX;

    /// <summary>Current phase of the look target's swing, in radians.</summary>
    float angle;

    protected override void OnCreated() => orgX = Transform.Position.X;

    protected override void OnUpdate()
    {
        Transform.Position = Transform.Position with { X = orgX + Amplitude * MathF.Sin(angle) };
        angle += Speed * Time.Delta;
    }
}
