namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for a brick that the boy adds to his building during his demonstration. Until then, it is invisible, and its seats are
/// unavailable.
/// </summary>
public sealed class InvitationPlayBlock : Component
{
    public KiroBrick lockedBrick = null!;

    /// <summary>Identical brick in the boy's hands.</summary>
    public SceneObject heldBlock = null!;

    public BaseSnapPeg[] invitationPegs = [];

    /// <summary>Shows the brick on the building instead of in the boy's hands.</summary>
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
