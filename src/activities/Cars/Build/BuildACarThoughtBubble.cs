using Toybox.Toys.Thoughts;

namespace Mobbi.Cars;

/// <summary>The car that a customer dreams of. Beside the tree, where there is less room, it has one puff and hangs lower.</summary>
public sealed class BuildACarThoughtBubble : PictureBubble, ITimeOutHandler
{
    /// <summary>From the head to the cloud: usually, and in the tree.⧉2</summary>
    public Vector2 bubbleOffset;
    public Vector2 bubbleOffsetInTree;

    static BuildACarController Controller => BuildACarController.Instance!;

    /// <param name="above">A point above the customer's head.</param>
    public void SetThoughtBubblePosition(Vector3 above, Vector3 customer) => Transform.Position = above with { X = customer.X + .45f };

    /// <summary>Nobody dreams on of a car that can no longer be built.</summary>
    public void RevealThoughtBubble()
    {
        if (IsShown || !Controller.IsDreamBuildPossible) return;
        Controller.UnregisterTimeOutHandler(this);
        if (Controller.IsActiveCustomerInTree) Arrange(bubbleOffsetInTree, puffCount: 1);
        else Arrange(bubbleOffset);
        Reveal();
    }

    public void Disappear()
    {
        if (!IsShown) return;
        Pop();
        Controller.UnregisterTimeOutHandler(this);
        Controller.ResetTimeout();
    }

    public void HandleTimeOut()
    {
        if (!Controller.IsBuildComplete) Controller.RevealThoughtBubble();
    }

    protected override void OnStarted() => Controller.RegisterTimeOutHandler(this);
}
