namespace Toybox.Toys.Faces;

/// <summary>
/// Moves its object to the character's mouth when the character first becomes visible. The head's mesh may not exist earlier.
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
