namespace Mobbi;

/// <summary>Lies behind everything: a finger that means nothing else moves the view.</summary>
public sealed class SwipeArea : Component, IPointerSource, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    public TransitionSystem? Transitions { get; set; }

    void IPointerSource.FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(this, default, int.MinValue, 0));

    void IPointerDown.OnPointerDown(PointerEvent finger) => Transitions!.OnPointerDown(finger);

    void IDragBegin.OnDragBegin(PointerEvent finger) => Transitions!.OnBeginDrag(finger);

    void IDrag.OnDrag(PointerEvent finger) => Transitions!.OnDrag(finger);

    void IPointerUp.OnPointerUp(PointerEvent finger) => Transitions!.OnPointerUp(finger);

    protected override void OnEnabled() => Pointers.Sources.Add(this);

    protected override void OnDisabled() => Pointers.Sources.Remove(this);
}
