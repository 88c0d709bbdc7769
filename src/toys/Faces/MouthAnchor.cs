namespace Toybox.Toys.Faces;

/// <summary>
/// Moves its object to the mouth of the parent head when the character first becomes visible. Before that, the head's mesh may not be built
/// yet.
/// </summary>
sealed class MouthAnchor : Component
{
    public RiggedModelRenderer body = null!;

    protected override void OnUpdate()
    {
        if (!body.IsVisible) return;
        Transform.LocalPosition = HeadSetup.MouthPosition(body.RiggedModel);
        IsEnabled = false;
    }
}
