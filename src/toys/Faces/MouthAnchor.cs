namespace Toybox.Toys.Faces;

/// <summary>
/// Moves its object to the mouth of the parent head when the character first becomes visible. Only then is the mesh of the head certain to
/// exist.
/// </summary>
sealed class MouthAnchor : Component
{
    public RiggedModelRenderer body = null!;

    protected override void OnUpdate()
    {
        if (!body.IsVisible) return;
        Transform.LocalPosition = EatingSetup.GetMouthPosition(body.RiggedModel);
        IsEnabled = false;
    }
}
