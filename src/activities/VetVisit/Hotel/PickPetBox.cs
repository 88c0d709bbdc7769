namespace Mobbi.AtTheVet;

/// <summary>A box with a door, and somebody or something in it.</summary>
sealed class PickPetBox : Component
{
    public PickBoxDoor door = null!;
    public bool isTall;
    public AttachPoint attachPoint = null!;

    public bool IsAvailable => attachPoint.IsAvailable;
    public PickPet? Pet => attachPoint.Attached as PickPet;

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
