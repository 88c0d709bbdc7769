namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for a treasure chest that opens with the first tap. When a figure carries it away, it closes and stays closed.
/// </summary>
public sealed class DigItTreasureChest : Component, IPointerClick
{
    public Animator animator = null!;
    public string openChest = "treasurechest_open";
    public string closeChest = "treasurechest_close";

    bool isOpen;

    /// <summary>Whether a figure has taken the chest, which can then no longer be opened.</summary>
    bool isTaken;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isOpen && !isTaken) OpenChest();
    }

    void OpenChest()
    {
        isOpen = true;
        animator.SetTrigger("Open");
        DigItController.Instance.PlayOneShot(openChest);
    }

    /// <summary>Closes the chest permanently. Called when a figure takes it.</summary>
    public void CloseLid()
    {
        if (isOpen) animator.SetTrigger("Close");
        isOpen = false;
        isTaken = true;
        DigItController.Instance.PlayOneShot(closeChest);
    }
}
