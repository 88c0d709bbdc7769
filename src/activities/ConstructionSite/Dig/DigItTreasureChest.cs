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

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!isOpen) OpenChest();
    }

    public void CloseLid()
    {
        if (isOpen) animator.SetTrigger("Close");
        // Prevents later taps from opening the chest.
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
