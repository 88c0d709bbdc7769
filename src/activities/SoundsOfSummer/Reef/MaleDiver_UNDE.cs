namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Diver who listens to the sea creatures. He swims back to his place when he is off-screen or hidden behind another object.
/// </summary>
public sealed class MaleDiver_UNDE : Diver
{
    protected override void OnStarted()
    {
        base.OnStarted();
        swimming.isCovered = IsCovered;
    }

    /// <summary>Returns whether another object hides the diver from the camera.</summary>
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
