namespace Mobbi.ConstructionSite;

/// <summary>A tap on the truck's bed asks the digger for its boulder.</summary>
public sealed class ContainerTrigger : Component, IPointerDown, IPointerUp
{
    public void OnPointerDown(PointerEvent finger)
    {
        DigItController.Instance.PlayOneShot("bucket_big");
        this.TheAbove<Truck>().Object.Act("Shake");
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger.CanClick) DigItController.Instance.diggerArm.CallTruckDrop();
    }
}
