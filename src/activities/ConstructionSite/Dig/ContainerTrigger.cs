namespace Mobbi.ConstructionSite;

/// <summary>Touch area of the truck bed. A tap on it makes the digger drop its boulder into the truck.</summary>
public sealed class ContainerTrigger : Component, IPointerDown, IPointerUp
{
    double pointerTime;

    public void OnPointerDown(PointerEvent pointer)
    {
        pointerTime = Time.Now;
        DigItController.Instance.PlayOneShot("bucket_big");
        this.RequireInParents<Truck>().Object.TriggerAnimation("Shake");
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerTime < DiggerArm.MaxClickSeconds) DigItController.Instance.diggerArm.CallTruckDrop();
    }
}
