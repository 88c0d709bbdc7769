namespace Mobbi.AtTheVet;

/// <summary>Component for a box of the pet hotel, with a door. It contains a pet or a distractor.</summary>
sealed class PickPetBox : Component
{
    public PickBoxDoor door = null!;
    public bool isTall;
    public AttachPoint attachPoint = null!;

    public bool IsAvailable => attachPoint.IsAvailable;
    public PickPet? Pet => attachPoint.Attached as PickPet;

    /// <summary>Whether the player can touch the door and the content of the box.</summary>
    public bool IsTouchable
    {
        set
        {
            door.IsTouchable = value;
            if (attachPoint.Attached is AbstractTouchable item) item.IsTouchable = value;
        }
    }

    public void DestroyItem()
    {
        if (attachPoint.Attached is not Component item) return;
        attachPoint.Detach((IAttachable)item);
        item.Object.Destroy();
    }
}
