namespace Toybox.Toys.Faces;

/// <summary>Goes to the mouth of the head that it hangs on, once somebody sees it. Before, that head may still be in the mould.</summary>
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
