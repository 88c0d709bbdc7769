namespace Toybox;

/// <summary>A call at one moment of a row. It comes whenever the row passes that moment, there or back.</summary>
sealed class TweenCallback(object owner, Action call) : Tweener(owner, 0)
{
    internal override void Rewind() => Now = Stage.Ahead;

    internal override void Show(float share) => Raise(call);
}
