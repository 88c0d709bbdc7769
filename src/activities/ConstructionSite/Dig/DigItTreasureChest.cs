namespace Mobbi.ConstructionSite;

/// <summary>Opens once, at a tap. Whoever carries it off shuts it.</summary>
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
