namespace Mobbi.RescueAdventure;

/// <summary>Swings from side to side: whoever looks at it shakes his head.</summary>
public sealed class HeadShakeTargetController : Component
{
    /// <summary>Units to each side, and how fast.⧉2</summary>
    const float Amplitude = .5f;
    const float Speed = 8;

    float orgX;
    float angle;

    protected override void OnCreated() => orgX = Transform.Position.X;

    protected override void OnUpdate()
    {
        Transform.Position = Transform.Position with { X = orgX + Amplitude * MathF.Sin(angle) };
        angle += Speed * Time.Delta;
    }
}
