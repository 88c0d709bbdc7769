using R3;

namespace Mobbi;

/// <summary>Makes a stream of the clicks on its object.</summary>
public class ReactivePointerClicked : Component, IPointerClick
{
    readonly Subject<PointerEvent> onTap = new();

    /// <summary>Is complete when the component is gone.</summary>
    public Observable<PointerEvent> PointerClickStream => onTap.TakeUntil(this.DestroyToken());

    public virtual void OnPointerClick(PointerEvent eventData) => onTap.OnNext(eventData);
}
