using R3;

namespace Mobbi;

public static class TweenReactiveExtensions
{
    /// <summary>
    /// Tells the glide itself when it ends, whichever way, and is complete then. Whoever ends the subscription kills the glide. It takes
    /// both callbacks for the end of the glide, so there can be one subscriber.
    /// </summary>
    public static Observable<Tweener> ToObservable(this Tweener me) => Observable.Create<Tweener>(observer =>
    {
        me.WhenDone(End).WhenKilled(End);
        return Disposable.Create(me.Kill);

        void End()
        {
            observer.OnNext(me);
            observer.OnCompleted();
        }
    });
}
