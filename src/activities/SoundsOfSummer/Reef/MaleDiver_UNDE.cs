namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Component for a diver who listens to the singing. He returns to his place when he is off the screen or covered by another object.
/// </summary>
public sealed class MaleDiver_UNDE : Diver
{
    protected override void OnStarted()
    {
        base.OnStarted();
        swimming.isCovered = IsCovered;
    }

    /// <summary>Whether the diver is occluded by another object, as seen from the camera.</summary>
    bool IsCovered()
    {
        var cameraPosition = Camera.GetCameraOf(this).Transform.Position;
        var direction = (Transform.Position - cameraPosition).Normalized();
        return Toybox.Physics.RayCast(new(cameraPosition, direction)) is { } hit && hit.Object.Get<MaleDiver_UNDE>() != this;
    }

    public void IfNotVisibleSwimToPosition()
    {
        if (!IsDragged) swimming.TrySwimBack();
    }
}
