namespace Mobbi.FireRescue;

/// <summary>
/// The tip of the hose. However the helicopter hangs in the air, it spouts so that the water comes down where it is aimed.
/// </summary>
public sealed class HelicopterNozzle : Component
{
    // Seconds that the water is on its way: some, and more for each unit.
    const float MinSeconds = .24f;
    const float SecondsPerUnit = .045f;

    public Transform waterTarget = null!;

    public List<HelicopterWaterStream> waterStreamRenderers = [];

    // Before the water leaves it.
    protected override int Order => -30;

    protected override void OnLateUpdate()
    {
        var offset = waterTarget.Position - Transform.Position;
        float seconds = MinSeconds + SecondsPerUnit * offset.Length();
        foreach (var stream in waterStreamRenderers)
        {
            var start = offset / seconds + new Vector3(0, stream.gravity * seconds / 2, 0);
            Transform.Rotation = Angle.LookRotation(start);
            stream.flowSpeedMultiplier = start.Length() / stream.flowSpeed;
        }
    }
}
