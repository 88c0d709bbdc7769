namespace Mobbi.AtTheVet;

/// <summary>Pet hotel box with a door, which contains a pet or a distractor.</summary>
sealed class PickPetBox : Component
{
    public PickBoxDoor door = null!;
    public bool isTall;
    public AttachPoint attachPoint = null!;

    public bool IsAvailable => attachPoint.IsAvailable;
    public PickPet? Pet => attachPoint.Attached as PickPet;

    /// <summary>Sets whether the player can touch the door and the contents of the box.</summary>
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
