using R3;

namespace Mobbi;

/// <summary>Exposes the clicks on its object as an observable.</summary>
public class ReactivePointerClicked : Component, IPointerClick
{
    readonly Subject<PointerEvent> onTap = new();

    /// <summary>Observable that emits each click on the object, and completes when the component is destroyed.</summary>
    public Observable<PointerEvent> PointerClickStream => onTap.TakeUntil(this.GetDestroyToken());

    public virtual void OnPointerClick(PointerEvent pointer) => onTap.OnNext(pointer);
}
