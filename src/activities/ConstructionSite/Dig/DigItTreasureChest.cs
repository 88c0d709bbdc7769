namespace Mobbi.ConstructionSite;

/// <summary>Treasure chest that opens at the first tap. It closes when a figure carries it off, and then stays closed.</summary>
public sealed class DigItTreasureChest : Component, IPointerClick
{
    public Animator animator = null!;
    public string openChest = "treasurechest_open";
    public string closeChest = "treasurechest_close";

    bool isOpen;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isOpen) OpenChest();
    }

    public void CloseLid()
    {
        if (isOpen) animator.SetTrigger("Close");
        // From now on, a tap must not open the chest.
        isOpen = true;
        DigItController.Instance.PlayOneShot(closeChest);
    }

    void OpenChest()
    {
        isOpen = true;
        animator.SetTrigger("Open");
        DigItController.Instance.PlayOneShot(openChest);
    }
}
