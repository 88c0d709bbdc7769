namespace Mobbi.WorldAnimals;

/// <summary>
/// Brick that the boy adds to his building in the building tutorial. Until then, it is invisible, and characters cannot sit on it.
/// </summary>
public sealed class InvitationPlayBlock : Component
{
    public KiroBrick lockedBrick = null!;

    /// <summary>Identical brick in the boy's hands, visible until <see cref="Appear"/> is called.</summary>
    public SceneObject heldBlock = null!;

    public BaseSnapPeg[] invitationPegs = [];

    /// <summary>Shows this brick on the building and hides the identical one in the boy's hands.</summary>
    public void Appear()
    {
        heldBlock.IsActive = false;
        Show(true);
    }

    protected override void OnStarted()
    {
        foreach (var peg in invitationPegs) peg.SetAvailable(false);
        heldBlock.IsActive = false;
        Show(false);
        NextFrame(() => lockedBrick.BrickInvitationLocked(lockedBrick));
    }

    void Show(bool isShown)
    {
        this.Require<BoxCollider>().IsEnabled = isShown;
        this.Require<ModelRenderer>().IsEnabled = isShown;
    }
}
