namespace Mobbi.ConstructionSite;

/// <summary>A tap on the truck's bed asks the digger for its boulder.</summary>
public sealed class ContainerTrigger : Component, IPointerDown, IPointerUp
{
    double pointerTime;

    public void OnPointerDown(PointerEvent pointer)
    {
        pointerTime = Time.Now;
        DigItController.Instance.PlayOneShot("bucket_big");
        this.RequireAbove<Truck>().Object.Animate("Shake");
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - pointerTime < DiggerArm.MaxClickSeconds) DigItController.Instance.diggerArm.CallTruckDrop();
    }
}
