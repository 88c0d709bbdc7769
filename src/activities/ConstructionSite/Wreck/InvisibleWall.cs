namespace Mobbi.ConstructionSite;

/// <summary>Keeps the bricks on the quay, and passes touches on to what is far behind it.</summary>
public sealed class InvisibleWall : Component, IPointerDown, IPointerUp, IPointerClick, IBackdrop
{
    const float Reach = 200;

    readonly List<RayHit> hits = [];
    List<Collider> bgElementsColliders = [];
    SceneObject? pointerPressGO;

    public void OnPointerDown(PointerEvent finger)
    {
        Toybox.Physics.RayCastAll(Camera.Of(this).RayThrough(finger.Position), hits, Reach);
        pointerPressGO = bgElementsColliders.Find(shape => hits.Exists(hit => hit.Collider == shape))?.Object;
        Pointers.Tell(pointerPressGO, finger, static (IPointerEnter to, PointerEvent finger) => to.OnPointerEnter(finger));
        Pointers.Tell(pointerPressGO, finger, static (IPointerDown to, PointerEvent finger) => to.OnPointerDown(finger));
    }

    public void OnPointerUp(PointerEvent finger) =>
        Pointers.Tell(pointerPressGO, finger, static (IPointerUp to, PointerEvent finger) => to.OnPointerUp(finger));

    public void OnPointerClick(PointerEvent finger) =>
        Pointers.Tell(pointerPressGO, finger, static (IPointerClick to, PointerEvent finger) => to.OnPointerClick(finger));

    protected override void OnStarted()
    {
        var distantBGElements = Scenes.FindAll<DistantBGElement>();
        bgElementsColliders = [.. distantBGElements.Select(static element => element.GetBelow<Collider>()).OfType<Collider>()];
    }
}
