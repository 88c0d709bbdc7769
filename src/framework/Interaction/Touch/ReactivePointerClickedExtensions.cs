using R3;

namespace Mobbi;

public static class ReactivePointerClickedExtensions
{
    /// <summary>Returns an observable that emits each click on the component's object.</summary>
    public static Observable<PointerEvent> OnPointerClickAsObservable(this Component component) =>
        Observable.Defer(() => component.Object.GetOrAdd<ReactivePointerClicked>().PointerClickStream);
}
