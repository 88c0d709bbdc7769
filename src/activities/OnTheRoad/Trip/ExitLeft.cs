namespace Mobbi.OnTheRoad;

/// <summary>What has left the picture on the left goes to sleep, until its stretch of road comes round again.</summary>
public sealed class ExitLeft : Component
{
    const float MinX = -12;

    protected override void OnUpdate()
    {
        if (Transform.Position.X < MinX) Object.IsActive = false;
    }
}
