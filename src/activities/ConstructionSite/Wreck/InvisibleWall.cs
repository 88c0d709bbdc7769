namespace Mobbi.ConstructionSite;

/// <summary>Passes touches on to what is far behind it.</summary>
public sealed class InvisibleWall : Component, IPointerDown, IPointerUp, IPointerClick
{
    const float Reach = 200;

    readonly List<RayHit> hits = [];
    List<Collider> bgElementsColliders = [];
    SceneObject? pressed;

    public void OnPointerDown(PointerEvent finger)
    {
        Toybox.Physics.RayCastAll(Camera.Of(this).RayThrough(finger.Position), hits, Reach);
        pressed = bgElementsColliders.Find(shape => hits.Exists(hit => hit.Collider == shape))?.Object;
        Pointers.Send(pressed, finger, static (IPointerEnter to, PointerEvent finger) => to.OnPointerEnter(finger));
        Pointers.Send(pressed, finger, static (IPointerDown to, PointerEvent finger) => to.OnPointerDown(finger));
    }

    public void OnPointerUp(PointerEvent finger) =>
        Pointers.Send(pressed, finger, static (IPointerUp to, PointerEvent finger) => to.OnPointerUp(finger));

    public void OnPointerClick(PointerEvent finger) =>
        Pointers.Send(pressed, finger, static (IPointerClick to, PointerEvent finger) => to.OnPointerClick(finger));

    protected override void OnStarted() =>
        bgElementsColliders = [.. Scenes.FindAll<DistantBGElement>().SelectMany(static element => element.Object.GetAllBelow<Collider>())];
}
