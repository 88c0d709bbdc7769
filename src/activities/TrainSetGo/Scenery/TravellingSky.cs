namespace Mobbi.TrainSetGo;

/// <summary>Keeps sun and clouds before the eye as if they were endlessly far away: no jump of the train moves them.</summary>
public sealed class TravellingSky : Component
{
    // From the middle to where a cloud is out of the widest picture.
    const int Reach = 56;

    public Cloud_TSG[] clouds = [];

    // After the camera.
    protected override int Order => 200;

    protected override void OnStarted() => Follow();

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (Camera.Main?.Transform.Position is not { } eye) return;
        Transform.Position = eye with { Z = Transform.Position.Z };
        foreach (var cloud in clouds)
        {
            cloud.minX = (int)eye.X - Reach;
            cloud.maxX = (int)eye.X + Reach;
        }
    }
}
