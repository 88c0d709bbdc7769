namespace Mobbi.ConstructionSite;

/// <summary>Treasure chest that opens when first tapped. When a character carries it away, it closes and stays closed.</summary>
public sealed class DigItTreasureChest : Component, IPointerClick
{
    public Animator animator = null!;
    public string openChest = "treasurechest_open";
    public string closeChest = "treasurechest_close";

    bool isOpen;

    /// <summary>Whether a character has taken the chest. It can then no longer be opened.</summary>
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

    /// <summary>Closes the chest permanently when a character takes it.</summary>
    public void CloseLid()
    {
        if (isOpen) animator.SetTrigger("Close");
        isOpen = false;
        isTaken = true;
        DigItController.Instance.PlayOneShot(closeChest);
    }
}
