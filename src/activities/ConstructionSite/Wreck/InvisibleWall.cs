namespace Mobbi.ConstructionSite;

/// <summary>Invisible surface that forwards touches to distant objects behind it.</summary>
public sealed class InvisibleWall : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Maximum distance from the camera at which objects can be touched through the invisible surface, in units.</summary>
    const float Reach = 200;

    readonly List<RayHit> hits = [];
    List<Collider> bgElementsColliders = [];

    /// <summary>Distant object hit by the latest touch through the invisible surface, or null.</summary>
    SceneObject? pressed;

    protected override void OnStarted()
    {
        var distantObjects = Scenes.FindAll<DistantBGElement>();
        bgElementsColliders = [.. distantObjects.SelectMany(static element => element.Object.GetAllInChildren<Collider>())];
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        Toybox.Physics.RayCastAll(Camera.GetCameraOf(this).RayThrough(pointer.Position), hits, Reach);
        pressed = bgElementsColliders.Find(collider => hits.Exists(hit => hit.Collider == collider))?.Object;
        Pointers.Send(pressed, pointer, static (IPointerEnter to, PointerEvent pointer) => to.OnPointerEnter(pointer));
        Pointers.Send(pressed, pointer, static (IPointerDown to, PointerEvent pointer) => to.OnPointerDown(pointer));
    }

    public void OnPointerUp(PointerEvent pointer) =>
        Pointers.Send(pressed, pointer, static (IPointerUp to, PointerEvent pointer) => to.OnPointerUp(pointer));

    public void OnPointerClick(PointerEvent pointer) =>
        Pointers.Send(pressed, pointer, static (IPointerClick to, PointerEvent pointer) => to.OnPointerClick(pointer));
}
