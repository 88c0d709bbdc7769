using R3;

namespace Mobbi;

/// <summary>Extension method that converts tweens to observables.</summary>
public static class TweenReactiveExtensions
{
    /// <summary>
    /// Returns an observable that emits the tween once it has finished or been killed, and then completes. Disposing the subscription kills
    /// the tween. Only one subscriber is possible, because the observable uses the tween's callbacks.
    /// </summary>
    public static Observable<Tweener> ToObservable(this Tweener tween) => Observable.Create<Tweener>(observer =>
    {
        tween.WhenDone(End).WhenEnded(End);
        return Disposable.Create(tween.Kill);

        void End()
        {
            observer.OnNext(tween);
            observer.OnCompleted();
        }
    });
}
