using Toybox.Toys.Thoughts;
namespace Mobbi.Cars;

/// <summary>
/// Thought bubble with the customer's dream car. While the customer sits in the tree, the bubble is lower and has only one puff.
/// </summary>
public sealed class BuildACarThoughtBubble : PictureBubble, ITimeOutHandler
{
    /// <summary>Horizontal distance between the customer and the first puff of the thought bubble, in units.</summary>
    const float SideOffset = .45f;

    /// <summary>Offset from the first puff to the cloud of the thought bubble, in units.</summary>
    public Vector2 bubbleOffset;

    /// <summary>Offset from the first puff to the cloud of the thought bubble while the customer sits in the tree, in units.</summary>
    public Vector2 bubbleOffsetInTree;

    static BuildACarController Controller => BuildACarController.Instance!;

    /// <summary>Moves the thought bubble next to the customer's head.</summary>
    /// <param name="anchorPosition">Point above the customer's head.</param>
    /// <param name="customerPosition">Position of the customer.</param>
    public void SetThoughtBubblePosition(Vector3 anchorPosition, Vector3 customerPosition) =>
        Transform.Position = anchorPosition with { X = customerPosition.X + SideOffset };

    /// <summary>Shows the thought bubble, unless the player has already chosen a part that does not belong to the dream car.</summary>
    public void RevealThoughtBubble()
    {
        if (IsShown || !Controller.IsDreamBuildPossible) return;
        Controller.UnregisterTimeOutHandler(this);
        if (Controller.IsActiveCustomerInTree) ArrangePuffs(bubbleOffsetInTree, puffCount: 1);
        else ArrangePuffs(bubbleOffset);
        Reveal();
    }

    /// <summary>Pops the thought bubble.</summary>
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
