namespace Mobbi.FireRescue;

/// <summary>Nozzle of the water hose. It sets the direction and speed of the jets so that the water lands on its target.</summary>
public sealed class HelicopterNozzle : Component
{
    // Flight time of the water: a minimum, and an additional time per unit of distance.
    const float MinSeconds = .24f;
    const float SecondsPerUnit = .045f;

    public Transform waterTarget = null!;

    public List<HelicopterWaterStream> waterStreamRenderers = [];

    // Updated before HelicopterHighWaterController, which moves the water of the jets.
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
