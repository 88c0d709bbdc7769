using R3;

namespace Mobbi;

public static class ReactivePointerClickedExtensions
{
    /// <summary>The clicks on the component's object, which listens for them from the first subscription on.</summary>
    public static Observable<PointerEvent> OnPointerClickAsObservable(this Component component) =>
        Observable.Defer(() => component.Object.GetOrAdd<ReactivePointerClicked>().PointerClickStream);
}
