namespace Mobbi.WorldAnimals;

/// <summary>A brick that a boy puts into the building. Until he does, it is not seen, and nobody sits on it.</summary>
public sealed class InvitationPlayBlock : Component
{
    public KiroBrick lockedBrick = null!;

    /// <summary>The one in his hands, which looks the same.</summary>
    public SceneObject heldBlock = null!;

    public BaseSnapPeg[] invitationPegs = [];

    /// <summary>He has put it there.</summary>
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

    void Show(bool isShown) => this.Require<ModelRenderer>().IsEnabled = this.Require<BoxCollider>().IsEnabled = isShown;
}
