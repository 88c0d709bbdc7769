namespace Mobbi.FireRescue;

/// <summary>
/// Nozzle of the helicopter's water hose. Aims the water streams and sets their launch speed so that they hit the target.
/// </summary>
public sealed class HelicopterNozzle : Component
{
    // Minimum flight time of the water from the nozzle to its target, in seconds.
    const float MinSeconds = .24f;

    // Additional flight time of the water for each unit of distance to its target, in seconds.
    const float SecondsPerUnit = .045f;

    public Transform waterTarget = null!;

    public List<HelicopterWaterStream> waterStreamRenderers = [];

    // Ensures that the nozzle is updated before HelicopterHighWaterController, which moves the water streams.
    protected override int Order => -30;

    protected override void OnLateUpdate()
    {
        var offset = waterTarget.Position - Transform.Position;
        float seconds = MinSeconds + SecondsPerUnit * offset.Length();
        foreach (var stream in waterStreamRenderers)
        {
            var velocity = offset / seconds + new Vector3(0, stream.gravity * seconds / 2, 0);
            Transform.Rotation = Angle.LookRotation(velocity);
            stream.flowSpeedMultiplier = velocity.Length() / stream.flowSpeed;
        }
    }
}
