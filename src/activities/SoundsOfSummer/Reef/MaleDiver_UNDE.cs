namespace Mobbi.SoundsOfSummer;

/// <summary>The diver who listens. He does not stay where nobody sees him.</summary>
public sealed class MaleDiver_UNDE : Diver
{
    public void IfNotVisibleSwimToPosition()
    {
        if (!IsDragged) swimming.SwimBackIfAway();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        swimming.isCovered = IsCovered;
    }

    bool IsCovered()
    {
        var eye = Camera.For(this).Transform.Position;
        return Toybox.Physics.RayCast(new(eye, (Transform.Position - eye).Normalized())) is { } hit
            && hit.Object.Get<MaleDiver_UNDE>() != this;
    }
}
